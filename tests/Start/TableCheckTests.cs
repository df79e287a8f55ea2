/*
 * Checks that the game's data tables hold together, first as they are and then with one fault put
 * in at a time. TableCheck.Run returns its findings as lines of text in Holes, and when it is
 * handed a reader it checks whatever text that reader returns for a name. The last test starts the
 * whole game instead and looks up the loaded sheets by name and type through PreLoadManager and
 * ConfigMgr.
 */
using Framework;

namespace Tovel.Tests;

public class TableCheckTests
{
    [Fact]
    public void No_row_names_what_the_game_lacks() => Play.Engine(_ =>
    {
        var holes = TableCheck.Run().Holes;
        Assert.True(holes.Count == 0, string.Join('\n', holes));
    });

    [Theory]
    [InlineData("PlayerSign_Sign.csv", "2,1,3002", "2,1,3999", "assets/sheets/PlayerSign_Sign.csv(4): there is no reward \"3999\"")]
    [InlineData("HeadConfig_config.csv", "avatar-01", "avatar-99", "HeadConfig_config.csv(3): there is no picture \"people/avatar-99\"")]
    [InlineData("Pets_Pet.csv", "Pet_Cat", "Pet_Yak", "Pets_Pet.csv(4): there is no template \"Pet_Yak\"")]
    [InlineData("TurnTableReward_rewardv2.csv", "tovel.goldenwheel", "tovel.x", "rewardv2.csv(4): there is no product \"tovel.x\"")]
    [InlineData("marketingactivitiesshellpointpackconfig.json", "421", "9", "packconfig.json(4): there is no product \"9\"")]
    [InlineData("WorldAndroidA.txt", "common_hm.mp3", "hum.mp3", "worlds.tsv(2): there is no sound \"hum.mp3\"")]
    [InlineData("details.txt", "gulls", "gills", "details.txt(7): there is no picture \"details/gills\"")]
    [InlineData("details.txt", "harbour@morning", "harbour@noon", "details.txt(7): there is no world \"harbour@noon\"")]
    [InlineData("details.txt", "  mirrored", " flipped",
        "details.txt(8): write a detail as \"picture@light name x y width\" in whole numbers, and then \"mirrored\" or nothing")]
    [InlineData("RateReward_rate.csv", "1,5,", "1,five,", "RateReward_rate.csv(3,2): StartLevel must be a whole number, not \"five\"")]
    [InlineData("PlayerSign_Sign.csv", "2,1,3002", "1,1,3002", "PlayerSign_Sign.csv(4): the id \"1\" already stands on line 3")]
    [InlineData("FlyLetter_Sheet1.csv", "0,0.34;", "0-0.34;", "Sheet1.csv(3): \"0-0.34;0.34,0.67;0.67,1.01\" is not 3 ranges such as \"1,2;3,4\"")]
    [InlineData("TileOpenConfig_Tile.csv", "2027/12/31", "2027/13/31", "Tile.csv(4): \"2027/13/31 23:59:59\" is no date and time")]
    [InlineData("PetTipsList_TipList.csv", "told me {0}", "told me {1}", "(66): \"A little bird told me {1}.\" needs {0}, and no other braces")]
    public void A_hole_is_told_with_file_and_line(string file, string good, string bad, string hole) =>
        Play.Engine(new[] { file, good, bad, hole }, (_, edit) =>
        {
            // Only the named file is altered, but Replace changes the text wherever it occurs in
            // that file, so a new row needs a text that is specific enough.
            var result = TableCheck.Run(name => name == edit[0] ? Catalog.Text(name)!.Replace(edit[1], edit[2]) : Catalog.Text(name));
            // Holes found without the edit are taken out, so the first one left comes from the
            // edit. Only the end is compared, which leaves the folder before a file name open.
            Assert.EndsWith(edit[3], result.Holes.Except(TableCheck.Run().Holes).First());
        });

    [Fact]
    public void The_started_game_has_its_sheets_at_hand() => Play.Game(_ =>
    {
        Assert.All(GameMain.preloadAsset, name => Assert.NotNull(PreLoadManager.GetPreLoadConfig<BaseSheet>(name)));
        Assert.Null(PreLoadManager.GetPreLoadConfig<RewardAB>("RewardAB_Android_IOS_Others_A.asset"));
        Assert.Null(PreLoadManager.GetPreLoadConfig<Pets>("Title_Title.asset"));

        var prices = PreLoadManager.GetPreLoadConfig<PropertyAB>("PropertyAB_Android_Prop_A.asset")!.dataList;
        int[] levels = [Const.Hint1UnLockLevel, Const.Hint2UnLockLevel, Const.Hint3UnLockLevel, Const.Hint4UnLockLevel];
        // Equal compares order and length, too: the table must hold exactly four Hint rows, in the
        // order of the constants.
        Assert.Equal(levels, prices.Where(row => row.ID.StartsWith("Hint")).Select(row => row.StartLevel));
        Assert.Contains(PreLoadManager.GetPreLoadConfig<Pets>("Pets_Pet.asset")!.dataList, pet => pet.ID == Const.defaultPet);
        var signIn = PreLoadManager.GetPreLoadConfig<PlayerSign>("PlayerSign_Sign.asset")!;
        // The second week comes round again: day 15 gives 8, day 21 gives 14 and day 22 gives 8,
        // as 8 + (day - 8) % 7 does.
        Assert.Equal(["7", "8", "14", "8"], new[] { 7, 15, 21, 22 }.Select(day => signIn.ForDay(day)!.ID));

        var calledBack = false;
        PreLoadManager.PreLoadScriptableObject(PreLoadConst.preload_Asset, ["TriviaCategory_config.asset"], () => calledBack = true);
        // No frame is run in between, so the callback must have come before the call returned.
        Assert.True(calledBack);
        Assert.False(PreLoadManager.HasPreLoad("TriviaCategory_config.asset"));

        ConfigMgr.LoadJson();
        Assert.Equal(9, ConfigMgr.GetAll<CommonTileChainedGiftPackConfig>()![0].PriceSectionReward.Count);
    });
}
