using Tovel.Sheet;

namespace Tovel.Tests;

public class ContactSheetTests
{
    // Worlds and motions bring no further window, and would double the time.
    [Fact]
    public void Every_window_is_in_a_picture_and_every_text_can_be_read()
    {
        var sheet = ContactSheet.Make(folder: null, [.. ContactSheet.TourNames.Except(["worlds", "motions"])]);
        Assert.True(sheet.Faults is [], string.Join('\n', sheet.Faults));
        Play.Engine(sheet.Windows, (_, pictured) =>
            Assert.Empty(Template.AllNames.Where(name => Template.Find(name)!.MakeOffStage().Get<UIWindowBase>() != null).Except(pictured)));
    }
}
