namespace Tovel.Game;

/// <summary>Details of a reward's source that its feature leaves for the report.</summary>
public sealed class BQRewardSuppData
{
    public int bp_free_step_N, bp_pay_step_N, dailycrossword_N;

    public static BQRewardSuppData data { get; } = new();
}
