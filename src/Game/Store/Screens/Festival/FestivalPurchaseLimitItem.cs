/*
 * Keeps a card for each diamond card that FestivalManager lists: OnStart fills the list first, and
 * each EntranceChanged fills it again.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Store;

/// <summary>The list of the festival's diamond cards.</summary>
public sealed class FestivalPurchaseLimitItem : Component
{
    /// <summary>The hidden card that is copied.</summary>
    public FestivalSevenDayDiamondItem SevenDayDiamondItem = null!;

    protected override void OnCreated() => this.Listen(FestivalManager.Instance.EntranceChanged, Refresh);

    protected override void OnStart() => Refresh();

    private void Refresh()
    {
        var cards = FestivalManager.Instance.DiamondCards;
        // Without cards the whole list is hidden, not just left empty.
        Owner.SetActive(cards.Count > 0);
        SevenDayDiamondItem.ShowCopies(cards, (card, pack) =>
        {
            card.Owner.Name = $"DiamondCard{pack.id}";
            card.Init(pack);
        });
    }
}
