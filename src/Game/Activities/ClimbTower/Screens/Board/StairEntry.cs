using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Player;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The ways from a board into a level: who may play, what a key costs, and the start.</summary>
internal sealed class StairEntry(PuzzleLevelEnterType route, StairActivity activity)
{
    private const int KeyScene = 5;

    private static UIManager Ui => UIManager.Instance;

    private StairScreens Screens => StairScreens.Of(route);

    /// <summary>Tells a player who lacks diamonds, and leads to the store.</summary>
    public static void LeadToStore() => Ui.ShowCommonDialog(
        CommonDialogEnum.DiamondTip,
        () => PlayerDataManager.Instance.OnGoToShopStore(GoodsType.Diamond, GameState.NONE, UIGroup.SECOND));

    /// <summary>False when the player can't play now, which is explained.</summary>
    public bool MayPlay()
    {
        if (OverallActivityManager.Instance.IsGuideState || activity.IsFinished()) return false;
        if (!activity.IsCanJoin()) HomeUi.Tell(Texts.Get(TextId.ActivityBarred));
        else if (!activity.IsActived()) HomeUi.Toast(TextId.ActivityEnded);
        else if (!App.Current.Get<Device>().IsOnline) HomeUi.Tell(Texts.Get(TextId.TowerOffline));
        else return true;
        return false;
    }

    /// <summary>Starts the first level of the stair that is not built yet.</summary>
    public void Play(bool hasBoughtKey = false)
    {
        var stair = activity.GetPlayableStairIndex();
        if (activity.GetStairAllLevelDatas(stair).FirstOrDefault(level => !level.IsFinished) is not { } next) return;
        activity.SetCurrentBattleStair(stair, next.Id);
        if (activity is ReleaseTower) DailyTaskManager.Instance.SendTaskData(DailyTaskNewType.JoinClimbTower, 1);
        Start((PuzzleName)next.Id);
        if (!hasBoughtKey && PuzzleManager.Instance.isEnterBattle) Report(type: 1, number: 1);
    }

    /// <summary>Goes on with a level that a video or a purchase had interrupted, without a key.</summary>
    public void Start(PuzzleName level) =>
        PuzzleManager.Instance.StartPuzzle(level, new() { Entry = route, ReturnTo = activity.Kind });

    /// <summary>Sells a key, or says that today's are sold out.</summary>
    public void OfferKey(Action onBought)
    {
        var (price, most) = (activity.GetKeyPrice(), activity.MaxBuyTicketCountEveryDay());
        var left = most - activity.GetTodayBuyTicketCount();
        if (left <= 0)
        {
            HomeUi.Tell(Texts.Get(TextId.NoMoreToday, Texts.Get(TextId.TowerKeys)), Texts.Get(TextId.KitUnderstood));
            return;
        }

        var text = $"{Texts.Get(TextId.PlayOnForDiamonds, price)}\n{Texts.Labelled(TextId.KeysLeftToday, $"{left}/{most}")}";
        HomeUi.Ask(text, () => BuyKey(price, onBought), noText: Texts.Get(TextId.Tomorrow), height: 150);
    }

    private void BuyKey(int price, Action onBought)
    {
        if (PlayerDataManager.Instance.GetGoods(GoodsType.Diamond) < price)
        {
            if (Screens.Diamonds != GameState.NONE) Ui.ShowUI(Screens.Diamonds, UIGroup.SECOND);
            else LeadToStore();
            return;
        }

        activity.BuyKeys(price, KeyScene, () =>
        {
            var name = string.Format(CultureInfo.InvariantCulture, Screens.KeyReport, price, (Kit)activity.GetLevelKitId());
            OstrelMgr.Instance.SendAfData(name.ToLowerInvariant(), "1");
            Report(type: 2, price);
            onBought();
        });
    }

    private void Report(int type, int number) =>
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_tower_enter, type, activity.GetReportIndex(), number);
}
