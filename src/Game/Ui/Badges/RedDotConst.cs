/*
 * Spells each badge as a path, with a dot between levels, which RedDotSystem splits to build its
 * tree and to find a node in it. The first segment stands for the root and is skipped there, so
 * each path starts with Menu. A new path also has to go into RedDotSystem.IsPointTreeList, or
 * setting its count does nothing.
 */
namespace Tovel.Game;

/// <summary>The paths of the badges.</summary>
public static class RedDotConst
{
    public const string Menu = "Menu";
    public const string Message = "Menu.Message";
    public const string Email = "Menu.Email";
    public const string Setting = "Menu.Setting";
    public const string Decoration = "Menu.Decoration";
    public const string Activity = "Menu.Activity";
    public const string Title = "Menu.Decoration.Title";
    public const string Pet = "Menu.Decoration.Pet";
    public const string Head = "Menu.Decoration.Head";
    public const string Frame = "Menu.Decoration.Frame";
    public const string Skin = "Menu.Decoration.Skin";
    public const string ActivityDaily = "Menu.Activity.Daily";
    public const string ActivityOneWord = "Menu.Activity.OneWord";
    public const string ActivityElite = "Menu.Activity.Elite";
}
