/*
 * Writes the daily gifts and the triple-reward tickets into the perk texts, when created and again
 * on each language change. The gifts are the same for both offers; the ticket count depends on
 * which one the list belongs to.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Store;

/// <summary>Fills in the numbers of the perk list that the month card and the subscription share.</summary>
public sealed class VipPerks : Component
{
    public Text Daily = null!;
    public Text Triples = null!;

    protected override void OnCreated()
    {
        Refresh();
        this.Listen(LanguageManager.LanguageChanged, Refresh);
    }

    private void Refresh()
    {
        // The list belongs to the subscription if a SubscriptionPopPanel stands above it, and to
        // the month card otherwise. Inactive parents count too, since the panel may not be active
        // yet when this runs.
        var triples = Owner.GetAbove<SubscriptionPopPanel>(withInactive: true) == null
            ? VipDataManager.Instance.MonthCardFreeGiveTripleRewardTicketCount()
            : SubscriptionDataManager.FreeGiveTripleRewardTicketCount;
        Daily.Text = Texts.Get(TextId.StoreDailyGifts, MonthCardTerms.DailyDiamonds, MonthCardTerms.DailyTips);
        Triples.Text = Texts.Get(TextId.VipTripleRewards, triples);
    }
}
