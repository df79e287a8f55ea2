/*
 * Checks how advertising income and purchases add up and which threshold events they set off.
 * AD_INCOME takes a price per thousand views, so 900 adds 0.9 to the totals. The sums live in
 * storage and the clock decides which window they belong to, which is why the tests restart the
 * game and shift time between incomes. Earn and GridRow keep the expected event names short.
 */
namespace Tovel.Tests;

public class RevenueTests
{
    [Fact]
    public void The_income_total_resets_one_threshold_later_with_each_cycle() => Play.Game(
        game =>
        {
            // 0.06 passes 0.05, the end of the first cycle, so the total returns to 0 and the next
            // 60 earns 005 again.
            Assert.Equal("005", Earn(game, 60));
            Assert.Equal("005", Earn(game, 60));
        },
        game =>
        {
            // 0.12 passes 0.1 and ends the second cycle. The third ends at 0.2, so 900 stops at 02
            // there, while the fourth goes on to 03.
            Assert.Equal("01", Earn(game, 60));
            Assert.Equal("005 01 02", Earn(game, 900));
            Assert.Equal("005 01 02 03", Earn(game, 900));
            // 0.25 stays below 0.3 and the total is kept; 60 more make 0.31, which sends 03 and
            // clears it.
            Assert.Equal("005 01 02", Earn(game, 250));
            Assert.Equal("03", Earn(game, 60));
            Assert.Equal(0, AOEReport.TotalAdIncome.Value);
        });

    [Fact]
    public void A_window_keeps_its_start_across_a_restart_and_rolls_over_by_whole_days() => Play.Game(
        game =>
        {
            AOEReport.AD_INCOME(900);
            game.Keep("start", AOEReport.AdLTVStartTime_72h.Value);
            Clock.Shift(TimeSpan.FromDays(1.5));
        },
        game =>
        {
            game.Quiet();
            // 0.9 + 0.35 is 1.25 in the longer windows, passing 1.0 and 1.2. The 24 hour window
            // has rolled over in the meantime and holds just 0.35.
            AOEReport.AD_INCOME(350);
            Assert.Equal("F_AdLTV_72h_10 F_AdLTV_72h_12 F_AdLTV_168h_10 F_AdLTV_168h_12", game.Events("AdLTV"));
            Assert.Equal(0.35, AOEReport.AdLTV_24h.Value, 4);

            Clock.Shift(TimeSpan.FromDays(8.7));
            AOEReport.AD_INCOME(1100);
            Assert.Equal("AdLTV_24h_10", game.Reports().Names("attribution"));
            Assert.Equal(1.1, AOEReport.AdLTV_72h.Value, 4);
            // 10.2 days have passed, and the start moves by the 10 whole ones, so it keeps its
            // time of day.
            Assert.Equal(game.Kept<DateTime>("start").AddDays(10), AOEReport.AdLTVStartTime_72h.Value, TimeSpan.FromSeconds(1));
        });

    [Fact]
    public void The_first_weeks_sums_report_each_multiple_and_a_bad_price_text_falls_back_on_the_cents() => Play.Game(game =>
    {
        game.Quiet();
        // The comma makes the text unreadable as a price, so 199 cents give 1.99. A readable text
        // such as "4.99" is used as it is.
        AOEReport.PlayerBuy(199, "$1,99", "USD", "coins", "coins");
        var sent = game.Reports();
        Assert.Equal("ltv05 ltv08 ltv10 ltv12 ltv15 Purchase", sent.Names("attribution"));
        Assert.Equal("1.99 \"USD\"", sent[^1].Values().Pick("revenue currency"));

        // The running sums are 0.45, 0.55, 0.95 and 1.05. The last passes a second multiple of
        // 0.5, so adltv05 is sent again beside adltv10.
        Assert.Equal(["", "adltv05", "adltv08", "adltv05 adltv10"], new[] { 0.45f, 0.1f, 0.4f, 0.1f }.Select(income =>
        {
            AOEReport.AdLTV7Day(income);
            return game.Events();
        }));

        Clock.Shift(TimeSpan.FromDays(8));
        AOEReport.PlayerBuy(499, "4.99", "USD", "coins", "coins");
        Assert.Equal("4.99", Assert.Single(game.Reports()).Values().Pick("revenue"));
    });

    [Fact]
    public void The_grid_goes_out_once_and_in_order_whatever_incomes_and_restarts_come_between() => Play
        .Before(() => Store.SetFloat("optotalTime", 25 * 3600))
        .Game(
            _ =>
            {
                // These 0.65 are all that is earned in the first 72 hours. Later incomes must not
                // raise the grid, so it ends with row 06.
                AOEReport.AD_INCOME(650);
                Clock.Shift(TimeSpan.FromDays(3.5));
            },
            game =>
            {
                for (var i = 0; i < 11; i++)
                {
                    AOEReport.AD_INCOME(100);
                    game.Run(0.5);
                }
                // The app ends in the pause after a row's last column.
                Assert.Equal(GridRow("00"), game.Events("24AL"));
            },
            game =>
            {
                AOEReport.AD_INCOME(100);
                game.Run(10);
                AOEReport.AD_INCOME(100);
                game.Run(2);
                // The new run goes on with the next row and does not send 00 again; the last
                // income adds nothing either.
                Assert.Equal(GridRow("06"), game.Events("24AL"));
            });

    /// <summary>
    /// Lists a whole row in sending order. The 25 hours of stored play time exceed the highest
    /// column, 24, so all six are due.
    /// </summary>
    static string GridRow(string value) => string.Join(' ', "00 16 18 20 22 24".Split(' ').Select(hours => $"F_24AL{value}72OT{hours}"));

    static string Earn(Driver game, float ecpm)
    {
        AOEReport.AD_INCOME(ecpm);
        return game.Events("AD_INCOME").Replace("AD_INCOME_", "");
    }
}
