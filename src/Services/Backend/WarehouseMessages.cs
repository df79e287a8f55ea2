namespace Tovel.Services;

/// <summary>The data warehouse: each row becomes a line of the report log. It has no envelope, so it refuses by an HTTP status.</summary>
internal static class WarehouseMessages
{
    public const string Service = "warehouse";

    [Answers("/tovelBquerya", Service = Service)]
    private static WebAnswer AddRow(Call call)
    {
        ReportLog.Write(Service, call.Body["table"]?.ToString() ?? "", call.Body);
        return WebAnswer.Of("OK");
    }
}
