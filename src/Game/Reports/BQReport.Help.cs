namespace Tovel.Game;

/// <summary>The row that the help window reports.</summary>
public static partial class BQReport
{
    public static void FAQInfo(string problem_class, string Detailed_problem, bool is_satisfaction) { }
}
