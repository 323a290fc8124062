using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;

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

    private int Bought => Tower.GetTodayBuyTicketCount();

    private int Price => FirstPrice * (Bought + 1);

    protected override void OnStart()
    {
        var most = Tower.MaxBuyTicketCountEveryDay();
        var isSold = Bought < most;
        InfoText.Text = isSold ? Texts.Get(TextId.KeysToPlayOn, Tower.GetConsumeTiketCount()) : Texts.Get(TextId.TicketsSoldOut);
        LeftText.Text = isSold ? Texts.Labelled(TextId.KeysLeftToday, $"{most - Bought}/{most}") : "";
        PriceText.Text = $"{Price}";
        BuyBtn.SetActive(isSold);
    }

    private void OnBuyClick()
    {
        var (tower, price) = (Tower, Price);
        Close();
        HomeUi.Ask(Texts.Get(TextId.KeysForDiamonds, price, tower.GetConsumeTiketCount()), () => Buy(tower, price));
    }

    private static void Buy(CardTower tower, int price)
    {
        if (PlayerDataManager.Instance.GetGoods(GoodsType.Diamond) < price)
        {
            Ui.ShowCommonDialog(CommonDialogEnum.DiamondTip, GoToStore);
            return;
        }

        tower.BuyKeys(price, DiamondScene, () => OstrelMgr.Instance.SendGamesCurrencyReport(ReportScene, 1, price));
    }

    private static void GoToStore() =>
        PlayerDataManager.Instance.OnGoToShopStore(GoodsType.Diamond, GameState.NONE, UIGroup.SECOND);

    private void OnCloseClick() => Close();
}
