using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;

namespace Brenvale.Game.Store;

/// <summary>The festival's entry on the diamond tab: its diamond cards, while they are sold or still pay.</summary>
public sealed class StoreFestivalEntries : Component
{
    public FestivalPurchaseLimitItem FestivalPurchaseLimitItem = null!;

    private static FestivalManager Festival => FestivalManager.Instance;

    protected override void OnCreated() => this.Listen(Festival.EntranceChanged, Refresh);

    protected override void OnStart() => Refresh();

    private void Refresh() => FestivalPurchaseLimitItem.Owner.SetActive(Festival.IsShowFestivalPurchaseLimitItem());
}
