using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The ways from a board into a level: who may play, what a key costs, and the start.</summary>
internal sealed class StairEntry(PuzzleLevelEnterType route, StairActivity activity)
{
    private const int KeyScene = 5;
    private const int DiamondItem = 1;
    private const int KeyItem = 3;

    private static UIManager Ui => UIManager.Instance;

    private StairScreens Screens => StairScreens.Of(route);

    /// <summary>Tells a player who lacks diamonds, and leads to the store.</summary>
    public static void LeadToStore() => Ui.ShowCommonDialog(
        CommonDialogEnum.DiamondTip,
        () => PlayerDataManager.Instance.OnGoToShopStore(GoodsType.Diamond));

    /// <summary>False when the player can't play now, which is explained.</summary>
    public bool MayPlay()
    {
        if (OverallActivityManager.Instance.IsGuideState || activity.IsFinished()) return false;
        if (!activity.IsCanJoin()) HomeUi.Tell(Texts.Get(TextId.ActivityBarred));
        else if (!activity.IsActivated()) HomeUi.Toast(TextId.ActivityEnded);
        else if (activity is ReleaseTower && !App.Current.Get<Device>().IsOnline) HomeUi.Tell(Texts.Get(TextId.TowerOffline));
        else return true;
        return false;
    }

    /// <summary>Starts the first level of the stair that is not built yet.</summary>
    public void Play(bool hasBoughtKey = false)
    {
        var stair = activity.GetPlayableStairIndex();
        if (activity.GetStairAllLevelDatas(stair).FirstOrDefault(level => !level.IsFinished) is not { } next) return;
        activity.SetCurrentBattleStair(stair, next.Id);
        Start((PuzzleName)next.Id);
        if (!hasBoughtKey && PuzzleManager.Instance.IsEnterBattle) Report(type: 1, number: 1);
    }

    /// <summary>Goes on with a level that a video or a purchase had interrupted, without a key.</summary>
    public void Start(PuzzleName level) =>
        PuzzleManager.Instance.StartPuzzle(level, new() { Kind = StairPlay.Of(route) });

    /// <summary>Sells a key, or says that today's are sold out. Where a dialog does that, the player goes on from the board.</summary>
    public void OfferKey(Action onBought)
    {
        if (Screens.Keys != GameState.NONE)
        {
            Ui.ShowUI(Screens.Keys, UIGroup.SECOND);
            return;
        }

        var (price, most) = (activity.GetKeyPrice(), activity.MaxBuyTicketCountEveryDay());
        var left = most - activity.GetTodayBuyTicketCount();
        if (left <= 0)
        {
            var text = activity is StairEvent { CanEarnKeys: true } ? TextId.CityLevelsBringMore : TextId.NoMoreToday;
            HomeUi.Tell(Texts.Get(text, Texts.Get(Screens.KeyName)), Texts.Get(TextId.KitUnderstood));
            return;
        }

        var question = ClimbTowerTexts.KeyOffer(activity, Screens, price);
        var offer = $"{question}\n{Texts.Labelled(TextId.KeysLeftToday, $"{left}/{most}")}";
        HomeUi.Ask(offer, () => BuyKey(price, onBought), noText: Texts.Get(TextId.Tomorrow), height: 150);
    }

    /// <summary>Buys the keys for a level, or leads to diamonds.</summary>
    public void BuyKey(int price, Action onBought)
    {
        if (!MayPlay()) return;
        if (activity.HasMostKeys)
        {
            // A new day has filled them up while the player was asked.
            HomeUi.Tell(Texts.Get(TextId.KeysFull, Texts.Get(Screens.KeyName)));
            return;
        }

        if (!PlayerDataManager.Instance.CanPay(GoodsType.Diamond, price))
        {
            if (Screens.Diamonds != GameState.NONE) Ui.ShowUI(Screens.Diamonds, UIGroup.SECOND);
            else LeadToStore();
            return;
        }

        activity.BuyKeys(price, KeyScene, () =>
        {
            ReportPurchase(price);
            onBought();
        });
    }

    private void ReportPurchase(int price)
    {
        var name = string.Format(CultureInfo.InvariantCulture, Screens.KeyReport, price, (Kit)activity.GetLevelKitId());
        if (name != "") OstrelMgr.Instance.SendAfData(name.ToLowerInvariant(), "1");
        if (route == PuzzleLevelEnterType.FASTFURIOUS)
            OstrelMgr.Instance.SendGamesCurrencyReport(Screens.KeyScene, KeyItem, activity.GetConsumeTicketCount());
        else if (Screens.KeyScene != 0) OstrelMgr.Instance.SendGamesCurrencyReport(Screens.KeyScene, DiamondItem, price);
        Report(type: 2, price);
    }

    private void Report(int type, int number)
    {
        if (activity is CardTower)
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_tower_enter, type, activity.GetReportIndex(), number);
    }
}
