namespace Tovel.Services;

/// <summary>The data warehouse: each row becomes a line of the report log.</summary>
internal static class WarehouseMessages
{
    [Answers("/tovelBquerya", Service = "warehouse")]
    private static WebAnswer AddRow(Call call)
    {
        ReportLog.Write("warehouse", call.Body["table"]?.ToString() ?? "", call.Body);
        return WebAnswer.Of("OK");
    }
}
