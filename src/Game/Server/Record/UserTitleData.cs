/*
 * Records owned titles by id with an expiry worked out from the title's configuration row, and
 * tells the listener after each AddTitle, even when the id has no row and nothing was added.
 */
namespace Tovel.Game;

/// <summary>The titles in the player's record.</summary>
public sealed class UserTitleData : BaseSyncHandData
{
    public int CurTitleID = -1;
    public Dictionary<int, SingleTitle> ownTitles = [];

    public void AddTitle(int titleId)
    {
        if (PreLoadManager.GetPreLoadConfig<Title>("Title_Title.asset")?.dataList.Find(title => title.id == titleId) is { } row)
        {
            // The limit is in minutes: 1440 gives now plus 86400 seconds, and anything below 1
            // gives -1. The long factor keeps the product from overflowing an int.
            var expiry = row.limit < 1 ? -1 : AppEngine.STimeHeart.CurTimeStamp + row.limit * 60L;
            // A title already owned keeps its earlier expiry.
            ownTitles.TryAdd(titleId, new SingleTitle { id = titleId, time = expiry.ToString() });
        }
        OnDataChange();
    }

    public override BaseSyncHandData Clone() => new UserTitleData { CurTitleID = CurTitleID, ownTitles = new(ownTitles) };

    public override bool IsEqual(BaseSyncHandData? other) =>
        other is UserTitleData titles && titles.CurTitleID == CurTitleID && titles.ownTitles.Count == ownTitles.Count;
}

/// <summary>An owned title; its time is the expiry in Unix seconds, or "-1" for none.</summary>
public sealed class SingleTitle
{
    public int id;
    public string time = "-1";
}
