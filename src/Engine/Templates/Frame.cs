/*
 * Gathers placement from a style, then from the styles and elements laid over it, and finally
 * hands one rectangle to a node. Take is called once for each layer and changes just what that
 * layer mentions; Apply then turns the sum into anchors, pivot, position and size. Along a
 * stretched axis the insets count, along the other one the size does.
 */
namespace Tovel.Engine;

/// <summary>The placement attributes of an element; a later one replaces what its style said.</summary>
sealed class Frame
{
    // Shares of the parent: left, bottom, right, top.
    static readonly Dictionary<string, Box> Anchors = new()
    {
        ["centre"] = new(.5f, .5f, .5f, .5f), ["center"] = new(.5f, .5f, .5f, .5f), ["fill"] = new(0, 0, 1, 1),
        ["top"] = new(.5f, 1, .5f, 1), ["bottom"] = new(.5f, 0, .5f, 0), ["left"] = new(0, .5f, 0, .5f), ["right"] = new(1, .5f, 1, .5f),
        ["top-left"] = new(0, 1, 0, 1), ["top-right"] = new(1, 1, 1, 1), ["bottom-left"] = new(0, 0, 0, 0), ["bottom-right"] = new(1, 0, 1, 0),
        ["top-wide"] = new(0, 1, 1, 1), ["wide"] = new(0, .5f, 1, .5f), ["bottom-wide"] = new(0, 0, 1, 0),
        ["left-high"] = new(0, 0, 0, 1), ["high"] = new(.5f, 0, .5f, 1), ["right-high"] = new(1, 0, 1, 1),
    };

    Box anchors = Anchors["centre"];
    Vector2 shift, size = new(100), alignment = new(0.5f);
    /// <summary>
    /// Null follows the alignment, which is the point of the rectangle that x and y place.
    /// </summary>
    Vector2? pivot;
    Insets inset;

    /// <summary>Takes the settings that are about placement, and answers the others.</summary>
    public List<Setting> Take(List<Setting> settings)
    {
        // Without "at", an inset turns point anchors into "fill", and a size turns full anchors
        // into "centre". Anchors stretched along one axis, such as "wide", stay, since both
        // settings have a use there.
        bool Has(string name) => settings.Exists(setting => setting.Name == name);

        // First what decides the anchors, so that the order of attributes means nothing.
        if (settings.Find(setting => setting.Name == "at") is { } at)
        {
            // Anchor clears the shift, so this must come before x and y are read.
            Anchor(Anchors.TryGetValue(at.Value, out var named) ? named : throw at.Place.Error($"at: \"{at.Value}\" is no place"));
        }
        else if (Has("inset") && anchors.Size == Vector2.Zero) Anchor(Anchors["fill"]);
        else if (Has("size") && anchors.Size == Vector2.One) Anchor(Anchors["centre"]);

        // The box goes first because it overwrites size and shift; a width beside it then still
        // counts.
        return [.. settings.OrderBy(setting => setting.Name != "box").Where(setting => !Take(setting))];
    }

    /// <summary>
    /// Example for "fill" with left 10 and right 30: the offset in x is (10 - 30) / 2 = -10. The
    /// last term makes up for a pivot that differs from the alignment: with width 200, alignment
    /// 0.5 and pivot 0, the position moves by -100 and the rectangle stays put.
    /// </summary>
    public void Apply(Node node)
    {
        var stretched = new Vector2(anchors.Width > 0 ? 1 : 0, anchors.Height > 0 ? 1 : 0);
        var extra = size * (Vector2.One - stretched) - inset.Size * stretched;
        var offset = shift + stretched * new Vector2(inset.Left - inset.Right, inset.Bottom - inset.Top) / 2;
        var own = pivot ?? alignment;
        node.SetFrame(anchors.Corner, new(anchors.Right, anchors.Top), own, offset + (own - alignment) * extra, extra);
    }

    void Anchor(Box to) => (anchors, alignment, shift) = (to, to.Middle, Vector2.Zero);

    bool Take(Setting setting)
    {
        switch (setting.Name)
        {
            // Already handled by the caller; answering true keeps it from being passed on as
            // unknown.
            case "at": break;
            case "x": shift.X = setting.As<float>(); break;
            case "y": shift.Y = setting.As<float>(); break;
            case "size": size = setting.As<Vector2>(); break;
            case "width": size.X = setting.As<float>(); break;
            case "height": size.Y = setting.As<float>(); break;
            case "inset": inset = setting.As<Insets>(); break;
            case "pivot": pivot = setting.As<Vector2>(); break;
            // Unlike "at", this leaves alignment and shift as they are.
            case "anchor": anchors = Box.At(setting.As<Vector2>(), Vector2.Zero); break;
            // Measured from the parent's top left corner with y downwards: "10 20 100 40" gives
            // size 100 by 40 and a centre at 60, -40.
            case "box":
                if (setting.Numbers() is not [var x, var y, var wide, var high]) throw setting.Place.Error("write box=\"x y width height\"");
                (anchors, alignment, size, shift) = (Anchors["top-left"], new(0.5f), new(wide, high), new(x + wide / 2, -y - high / 2));
                break;
            default: return false;
        }
        return true;
    }
}
