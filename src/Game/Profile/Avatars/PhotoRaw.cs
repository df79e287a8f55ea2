namespace Tovel.Game;

/// <summary>A photo that can wait a moment before it asks for its picture.</summary>
public sealed class PhotoRaw : Photo
{
    protected override string DefaultHead => "head_22";

    public new void Load(bool usecache, float delay) => base.Load(usecache, delay);

    public void LoadSelf() => Load(true, 0.1f);
}
