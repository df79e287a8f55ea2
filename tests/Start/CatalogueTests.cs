/*
 * Publishes changed sheets and layouts in numbered catalogues and checks which texts the game ends
 * up using over several starts. The FAQ serves as the marker: its question marks are replaced by a
 * word, and LoadedFaq shows whether that word arrived.
 */
namespace Tovel.Tests;

/// <summary>Newer sheets and windows that come from outside.</summary>
public class CatalogueTests
{
    const string Items = "PropertyAB_Android_Prop_A.csv";

    /// <summary>
    /// Covers a renamed column, a word in a number's place, XML without its closing tags, and a
    /// reference to a node that does not exist.
    /// </summary>
    [Theory]
    [InlineData(Items, "DefaultCount", "DefaultCounter")]
    [InlineData(Items, "Coin,0,1,200", "Coin,0,1,many")]
    [InlineData("MainScene.xml", "</Node>", "")]
    [InlineData("HomePage.xml", "homeProgress=\"Progress\"", "homeProgress=\"Nowhere\"")]
    public void A_catalogue_with_a_mistake_is_refused_whole_and_a_mended_one_is_used(string file, string sound, string broken) => Play
        .Engine((file, sound, broken), (game, fault) =>
        {
            // This sheet is sound, so its absence below proves that one bad file rejects the whole
            // catalogue.
            Publish("2", "FAQConfig_FAQ.csv", "?", "Newer?");
            Publish("2", fault.file, fault.sound, fault.broken);
            game.Load();
            game.Run(3);
            var error = Assert.Single(game.Errors());
            Assert.Contains("\"2\" is not used", error);
            Assert.Contains(fault.file, error);
            Assert.DoesNotContain("Newer?", LoadedFaq);
            Assert.Equal(200, Player.Coin.Value);
            game.Expect("LEVEL 1");
        },
        (game, fault) =>
        {
            // Replacing the text by itself publishes the file unharmed under the same number.
            Publish("2", fault.file, fault.sound, fault.sound);
            game.Load();
            Assert.Contains("Newer?", LoadedFaq);
        });

    [Fact]
    public void A_catalogue_gives_way_when_it_is_damaged_on_the_device_or_no_longer_published() => Play.Engine(
        game =>
        {
            Publish("1", "FAQConfig_FAQ.csv", "?", "First?");
            game.Load();
            Assert.Contains("First?", LoadedFaq);
            // A stray quote spoils the stored copy, and being offline keeps the next start from
            // fetching it again.
            File.AppendAllText(Catalog.PathOf("FAQConfig_FAQ.csv")!, "\"");
            Outside.Set(LocalCatalogUpdates.Service, "offline");
        },
        game =>
        {
            game.Load();
            Assert.DoesNotContain("First?", LoadedFaq);
            Outside.Set(LocalCatalogUpdates.Service, null);
        },
        game =>
        {
            game.Load();
            Assert.Contains("First?", LoadedFaq);
            Directory.Delete(Path.Combine(LocalCatalogUpdates.Published, "1"), recursive: true);
        },
        game =>
        {
            game.Load();
            Assert.DoesNotContain("First?", LoadedFaq);
        });

    static string LoadedFaq => Json.Write(PreLoadManager.GetPreLoadConfig<FAQConfig>("FAQConfig_FAQ.asset")!.dataList);

    /// <summary>
    /// Starts from the text in use now and changes every occurrence.
    /// </summary>
    static void Publish(string catalogue, string file, string text, string change) =>
        PrivateFiles.Write(Path.Combine(LocalCatalogUpdates.Published, catalogue, file), Catalog.Text(file)!.Replace(text, change));
}
