using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>What the month card's screens share: they follow the card's state and the language.</summary>
public abstract class MonthCardPanel : Component
{
    private const int PerkCount = 7;

    public Text m_titleTxt = null!;
    public Text m_coinItemDesc = null!;
    public Text m_diamondItemDesc = null!;
    public Text m_tipItemDesc = null!;
    public Text m_discardPriceTxt = null!;

    protected static VipDataManager Card => VipDataManager.Instance;

    protected static string PerksTitle => Texts.Get(TextId.VipPerks, PerkCount);

    protected override void OnCreated()
    {
        this.Listen(LanguageManager.refreshLanguage, Refresh);
        this.Listen(VipDataManager.Instance.StateChanged, Refresh);
        this.Listen(PayMgr.Instance.ProductsReceived, Refresh);
        NewDayReload.Add(this, Refresh);
        Refresh();
    }

    protected virtual void Refresh()
    {
        const int Diamonds = VipDataManager.MonthCardRewardDiamondCount;
        m_diamondItemDesc.Text = Texts.Get(TextId.VipDiamonds, Diamonds, Diamonds * VipDataManager.MonthCardDays);
        m_tipItemDesc.Text = Texts.Get(TextId.VipTips, VipDataManager.MonthCardRewardTipCount);
        m_coinItemDesc.Text = Texts.Get(TextId.VipTripleRewards, Card.MonthCardFreeGiveTripleRewardTicketCount());
        m_discardPriceTxt.Text = Card.MonthCardIsActived() ? MonthCardOffer.RenewalPrice : MonthCardOffer.Price;
    }
}
