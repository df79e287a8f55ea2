/*
 * Instantiates a template by name below a parent, then sets its name and scale; an unknown
 * template gives null.
 */
namespace Tovel.Game;

/// <summary>Makes items from templates.</summary>
public static class UITools
{
    public static Node? CreateUiItem(string l_gameObjectName, Node? l_parent = null)
    {
        if (Template.Find(l_gameObjectName)?.Make(l_parent) is not { } item)
            return null;
        item.Name = l_gameObjectName;
        item.SetScale(1);
        return item;
    }
}
