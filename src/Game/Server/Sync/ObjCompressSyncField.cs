/*
 * Changes only the stored form of a synced object, packing its JSON on save and unpacking it on
 * reading; marking, listening and resetting are inherited.
 */
namespace Tovel.Game;

/// <summary>A synced object that is stored as Base64 of its gzipped JSON.</summary>
public sealed class ObjCompressSyncField<T>(ISyncTarget dataObj, string name, string? key) : ObjSyncField<T>(dataObj, name, key)
    where T : BaseSyncHandData, new()
{
    protected override T GetRecord(string key, T defVal)
    {
        try
        {
            // Must undo exactly what SaveRecord does. Text that is not Base64 raises
            // FormatException, and bytes that are not gzip raise InvalidDataException.
            return StoredText.ToObject(key, StringCompressUtils.DecompressString(Store.GetText(key)), defVal);
        }
        catch (Exception e) when (e is FormatException or InvalidDataException)
        {
            Log.Warning($"The stored value '{key}' cannot be unpacked; its default takes its place.");
            return defVal;
        }
    }

    protected override void SaveRecord(string key, T val) => Store.SetText(key, StringCompressUtils.CompressString(Json.Write(val)));
}
