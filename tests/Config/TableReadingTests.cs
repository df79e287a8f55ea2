/*
 * Checks the readers that turn CSV sheets and JSON lists into typed config objects, and two small
 * calculations fed by such config. The reading tests hand text straight to SheetReader or
 * ListReader and compare either the resulting row or the message of the TableException. A message
 * begins with the file name and a place: line and cell number for sheets, line and character for
 * lists. The numeric tests pin price bands and letter counts at their edges.
 */
namespace Tovel.Tests;

public class TableReadingTests
{
    const string Header = "ID,minvalue,maxvalue,mainwaterflow,targetid\n";

    [Fact]
    public void A_sheet_is_read_by_the_names_of_its_columns()
    {
        // Byte order mark, note, blank line and shuffled columns must all be tolerated. The quoted
        // cell holds a comma, doubled quotes and a line break, which comes out as a bare \n.
        var text = "\uFEFF# a note, with a \" in it\r\ntargetid,ID,maxvalue,minvalue,mainwaterflow\r\n\r\n\"a, \"\"b\"\"\r\nc\",7,2.5,-1,\r\n";

        var row = Assert.Single(((Waterfall)SheetReader.Read("Waterfall_X.csv", text)).dataList);

        Assert.Equal("ID=7,minvalue=-1,maxvalue=2.5,mainwaterflow=,targetid=a, \"b\"\nc", row.ToString());
    }

    [Theory]
    [InlineData("ID,minvalue,maxvalue,mainwaterflow,TargetId\n", "(1,5): the column \"TargetId\" is unknown")]
    [InlineData("ID,minvalue,minvalue\n", "(1,3): the column \"minvalue\" stands twice")]
    [InlineData("# note\nID,minvalue,maxvalue,mainwaterflow\n", "(2,5): the column \"targetid\" is missing")]
    [InlineData(Header + "1,0,1,\"two\nlines\",a\n2,0,\"1,5\",none,b\n", "(4,3): maxvalue must be a number, not \"1,5\"")]
    [InlineData(Header + "1,,1,none,a", "(2,2): minvalue must be a number, not \"\"")]
    [InlineData(Header + "1,0,1,none\n", "(2,5): 4 cells for 5 columns")]
    [InlineData(Header + "1,0,1,\"none,a\n", "(2,4): the quote is never closed")]
    [InlineData(Header + "1,0,1,\"no\"ne,a\n", "(2,4): a comma must follow the closing quote")]
    public void A_mistake_in_a_sheet_is_told_with_its_place(string text, string expected) =>
        Assert.Equal("Waterfall_X.csv" + expected, Assert.Throws<TableException>(() => SheetReader.Read("Waterfall_X.csv", text)).Message);

    [Theory]
    [InlineData("[\n{ \"ID\": 1 },\n{ \"Id\": 2 }]", "(3,3): the member \"Id\" is unknown")]
    [InlineData("[{ \"Step\": 1.5 }]", "(1,12): Step must be a whole number")]
    [InlineData("[{ \"PriceSectionReward\": [1, \"2\"] }]", "(1,30): PriceSectionReward must be a list of whole numbers")]
    [InlineData("{}", "(1,1): a list begins with [")]
    [InlineData("[\n{ \"ID\": 1 }\n{ \"ID\": 2 }]", "(3,1): this is not JSON")]
    public void A_mistake_in_a_list_is_told_with_its_place(string text, string expected) => Assert.Equal(
        "x.json" + expected, Assert.Throws<TableException>(() => ListReader.Read("x.json", text, typeof(CommonChainedGiftPackConfig))).Message);

    /// <summary>
    /// The expected values fit bands 20 wide, so 39.9 lies in 20 to 40 and gives 30, while 40 opens
    /// the next. Huge values stay in a last band.
    /// </summary>
    [Theory]
    [InlineData(0, false, 10)]
    [InlineData(39.9, false, 30)]
    [InlineData(40, false, 50)]
    [InlineData(1e12, false, 4990)]
    [InlineData(0.25, true, 0.3f)]
    [InlineData(80, true, 49.9f)]
    public void An_ecpm_falls_into_the_middle_of_its_band(double ecpm, bool banner, float group) =>
        Assert.Equal(group, Waterfall.PriceGroup(ecpm, banner));

    /// <summary>
    /// Half of 5 cells is 2.5 and gives 3; one percent of 3 cells still gives 1. A share of 1 lies
    /// outside "0,1".
    /// </summary>
    [Theory]
    [InlineData("0.5,0;0.5,1", "0;50", 0.49f, 9, 0)]
    [InlineData("0.5,0;0.5,1", "0;50", 0.5f, 5, 3)]
    [InlineData("0,1", "1", 0.2f, 3, 1)]
    [InlineData("0,1", "50", 1f, 8, 0)]
    public void Flying_letters_follow_the_first_range_that_fits(string ranges, string percentages, float share, int cells, int letters) =>
        Assert.Equal(letters, FlyLetter.CountFor(ranges, percentages, share, cells));
}
