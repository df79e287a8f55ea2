namespace Tovel.Game;

/// <summary>The titles that the player has obtained; none can be obtained yet.</summary>
public static class TitleData
{
    public static Title_Data? GetReceiveData(int id) => null;

    public static void UploadConfig(int obtainId, Action<bool>? callback)
    {
    }

    public static void InitData() { }

    public static void GetWebTitle() { }

    public static void SaveNewPet(int id, bool add)
    {
    }
}
