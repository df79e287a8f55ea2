namespace Scripts_Game.Views;

/// <summary>Says from which level on a mode is open. Arguments: the text, and the mode's <see cref="Type"/>.</summary>
public sealed class IconNotice : BaseSideFloatWindow
{
    private static readonly (Type Type, string Path)[] Icons =
    [
        (Type.daily, "UI/Img_Light_Bulb"),
        (Type.oneWord, "UI/FlashTovel"),
        (Type.tournament, "UI/Img_Rank"),
        (Type.elite, "UI/Elite"),
        (Type.turnTable, "UI/turnTable"),
        (Type.dailyCross, "UI/dailyCross"),
    ];

    public override void Init()
    {
        base.Init();
        var wanted = objs.Length == 2 ? Arg<Type>(1) : Type.none;
        foreach (var (type, path) in Icons)
            Node.At(path).Active = type == wanted;
    }
}
