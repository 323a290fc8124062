/*
 * Keeps the texts of a month card screen up to date. OnCreated subscribes to the events that can
 * change them and then fills them once. Refresh is virtual, so each event runs the subclass's
 * version, which calls this one first and then adds or replaces texts.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Store;

/// <summary>What the month card's screens share: they follow the card's state and the language.</summary>
public abstract class MonthCardPanel : Component
{
    private const int PerkCount = 7;

    public Text TitleTxt = null!;
    public Text CoinItemDesc = null!;
    public Text DiamondItemDesc = null!;
    public Text TipItemDesc = null!;
    public Text DiscardPriceTxt = null!;

    protected static VipDataManager Card => VipDataManager.Instance;

    protected static string PerksTitle => Texts.Get(TextId.VipPerks, PerkCount);

    protected override void OnCreated()
    {
        this.Listen(LanguageManager.LanguageChanged, Refresh);
        this.Listen(VipDataManager.Instance.StateChanged, Refresh);
        // Prices may arrive after the panel has opened, so the price texts are written again then.
        this.Listen(PayMgr.Instance.ProductsReceived, Refresh);
        NewDayReload.Add(this, Refresh);
        Refresh();
    }

    /// <summary>
    /// TitleTxt is left alone here; each subclass must set it.
    /// </summary>
    protected virtual void Refresh()
    {
        DiamondItemDesc.Text = Texts.Get(TextId.VipDiamonds, MonthCardTerms.DailyDiamonds, MonthCardTerms.AllDiamonds);
        TipItemDesc.Text = Texts.Get(TextId.VipTips, MonthCardTerms.DailyTips);
        CoinItemDesc.Text = Texts.Get(TextId.VipTripleRewards, Card.MonthCardFreeGiveTripleRewardTicketCount());
        DiscardPriceTxt.Text = Card.MonthCardIsActivated() ? MonthCardOffer.RenewalPrice : MonthCardOffer.Price;
    }
}
