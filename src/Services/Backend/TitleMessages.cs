/*
 * Reads an account's list of titles, changes one entry and writes the whole list back. Obtain and
 * Delete both go through Change and differ only in whether a replacement follows the removal.
 */
namespace Tovel.Services;

/// <summary>Keeps each account's titles in server/titles/, and gives a limited one its end.</summary>
internal static class TitleMessages
{
    private const string Kind = "titles";

    [Answers(ServerCode.GetOwendTitle)]
    private static GetTitleData List(Call call) => BackendFiles.Read<GetTitleData>(Kind, call.Account.passportId) ?? new();

    [Answers(ServerCode.UploadTitleData)]
    private static WebAnswer Obtain(Call call)
    {
        var row = TitleData.GetReceiveData(call.As<UploadTitleData>().obtainId) ?? throw new Refusal(Refusal.BadMessage);
        // The limit counts in minutes: 60 ends 3600 seconds from now. A title without a limit gets
        // -1.
        return Change(call, row.id, new DataList { id = row.id, time = row.limit > 0 ? (int)LocalBackend.Stamp + row.limit * 60 : -1 });
    }

    [Answers(ServerCode.DeleteTitle)]
    private static WebAnswer Delete(Call call) =>
        Change(call, int.TryParse(call.As<DeleteTitleData>().delId, out int id) ? id : throw new Refusal(Refusal.BadMessage), null);

    private static WebAnswer Change(Call call, int id, DataList? replacement)
    {
        var titles = List(call);
        // The old entry goes first, so a title obtained again gets a new end and is not listed
        // twice. Deleting one that is not held still succeeds.
        titles.list.RemoveAll(title => title.id == id);
        if (replacement != null)
            titles.list.Add(replacement);
        BackendFiles.Write(Kind, call.Account.passportId, titles);
        return WebAnswer.Of(Json.Write(new TitleBackData { mId = call.As<BaseRequestParam>().mId, code = BaseResponse.Success, ok = "ok" }));
    }
}
