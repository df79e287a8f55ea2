using Game.Activity;

namespace Tovel.Game;

/// <summary>An event with the jigsaw lays its items on the event's crosswords, while there is a use for more flowers.</summary>
public sealed class SpringCrossPreActivity : BaseCrossPreActivity
{
    protected override bool CheckAnniversary() =>
        MarketingActivityControl.Instance.IsSystemOpen(MarketingRelativeSystem.Jigsaw) && AppEngine.GetSystem<SpringActivityManager>().GetCanCollectFlowerCount() >= 1;
}
