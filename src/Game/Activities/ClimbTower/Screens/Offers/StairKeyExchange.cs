using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Player;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Sells keys at lower prices than the board does. Only the debug options open it.</summary>
public sealed class StairKeyExchange : StairPanel
{
    private const int FirstPrice = 10;
    private const int DiamondScene = 5;
    private const int ReportScene = 15;

    public Text InfoText = null!;
    public Text LeftText = null!;
    public Text PriceText = null!;
    public SceneObject BuyBtn = null!;

    private int Bought => Activity.GetTodayBuyTicketCount();

    private int Price => FirstPrice * (Bought + 1);

    protected override void OnStart()
    {
        var most = Activity.MaxBuyTicketCountEveryDay();
        var isSold = Bought < most;
        InfoText.Text = isSold ? Texts.Get(TextId.KeysToPlayOn, Activity.GetConsumeTiketCount()) : Texts.Get(TextId.TicketsSoldOut);
        LeftText.Text = isSold ? Texts.Labelled(TextId.KeysLeftToday, $"{most - Bought}/{most}") : "";
        PriceText.Text = $"{Price}";
        BuyBtn.SetActive(isSold);
    }

    private void OnBuyClick()
    {
        var (activity, price) = (Activity, Price);
        Close();
        HomeUi.Ask(Texts.Get(TextId.KeysForDiamonds, price, activity.GetConsumeTiketCount()), () => Buy(activity, price));
    }

    private static void Buy(StairActivity activity, int price)
    {
        if (PlayerDataManager.Instance.GetGoods(GoodsType.Diamond) < price)
        {
            StairEntry.LeadToStore();
            return;
        }

        activity.BuyKeys(price, DiamondScene, () => OstrelMgr.Instance.SendGamesCurrencyReport(ReportScene, 1, price));
    }

    private void OnCloseClick() => Close();
}
