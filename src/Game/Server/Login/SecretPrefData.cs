/*
 * Reveals the text on every read and seals it on every write, storing null as empty.
 */
namespace Tovel.Game;

/// <summary>A text that lies sealed in the device store.</summary>
public sealed class SecretPrefData : StringPrefData
{
    public SecretPrefData(string key) : base(key, "")
    {
        // Value is already revealed, so only the raw stored text shows whether sealing is due.
        if (Value != "" && !Secret.IsSealed(Store.GetText(key)))
            Save();
    }

    protected override string Get(string key, string defVal) => Secret.Reveal(base.Get(key, defVal));

    protected override void Set(string key, string? val) => base.Set(key, Secret.Protect(val ?? ""));
}
