namespace Tovel.Game;

/// <summary>The questions and answers of the help window.</summary>
public sealed class FAQConfig : BaseSheet<FAQConfig_Data>;

/// <summary>A section, a question and its answer.</summary>
public sealed class FAQConfig_Data : BaseExcelData
{
    public string Catalog = "";
    public string Title = "";
    public string Content = "";
}
