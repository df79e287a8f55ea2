/*
 * Reads the style files on first use and keeps their top elements by kind and name for the
 * lookups, which answer null for an unknown name. Mistakes are logged instead of thrown, so one
 * bad file does not take the others down.
 */
namespace Tovel.Engine;

/// <summary>Everything in assets/styles that is written as XML: styles, looks of panels, lights of worlds, and ready-made motions.</summary>
static class Styles
{
    /// <summary>
    /// With the kind in the key, a Style and a Look may share a name.
    /// </summary>
    static readonly Lazy<Dictionary<(string Kind, string Name), Element>> all = new(ReadAll);

    public static Element? Style(string name) => all.Value.GetValueOrDefault(("Style", name));

    public static Element? Look(string name) => all.Value.GetValueOrDefault(("Look", name));

    public static Element? Light(string name) => all.Value.GetValueOrDefault(("Light", name));

    public static Element? Motion(string name) => all.Value.GetValueOrDefault(("Motion", name));

    static Dictionary<(string, string), Element> ReadAll()
    {
        var found = new Dictionary<(string, string), Element>();
        // Sorted because the first of two equal keys wins, and that should not hang on the order
        // of the file system.
        foreach (string path in Directory.GetFiles(Path.Combine(Assets.Folder, "styles"), "*.xml", SearchOption.AllDirectories).Order())
        {
            try
            {
                foreach (var element in Element.Read(path).Children)
                {
                    if (element.Name is not ("Style" or "Look" or "Light" or "Motion"))
                        throw element.Place.Error("write Style, Look, Light or Motion here");
                    var key = (element.Name, element.Need("name").Value);
                    if (!found.TryAdd(key, element)) Log.Error($"{element.Place}: \"{key.Value}\" already stands in {found[key].Place}");
                }
            }
            catch (DataError error)
            {
                // The rest of this file is skipped; elements already found in it stay.
                Log.Error(error.Message);
            }
        }
        return found;
    }
}
