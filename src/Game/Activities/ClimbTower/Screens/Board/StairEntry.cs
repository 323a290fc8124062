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
internal sealed class StairEntry(PuzzleLevelEnterType route, CardTower tower)
{
    private const int KeyScene = 5;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>False when the player can't play now, which is explained.</summary>
    public bool MayPlay()
    {
        if (OverallActivityManager.Instance.IsGuideState || tower.IsFinished()) return false;
        if (!tower.IsCanJoin()) HomeUi.Tell(Texts.Get(TextId.ActivityBarred));
        else if (!tower.IsActived()) HomeUi.Toast(TextId.ActivityEnded);
        else if (!App.Current.Get<Device>().IsOnline) HomeUi.Tell(Texts.Get(TextId.TowerOffline));
        else return true;
        return false;
    }

    /// <summary>Starts the first level of the stair that is not built yet.</summary>
    public void Play(bool hasBoughtKey = false)
    {
        var stair = tower.GetPlayableStairIndex();
        if (tower.GetStairAllLevelDatas(stair).FirstOrDefault(level => !level.IsFinished) is not { } next) return;
        tower.SetCurrentBattleStair(stair, next.Id);
        if (tower is ReleaseTower) DailyTaskManager.Instance.SendTaskData(DailyTaskNewType.JoinClimbTower, 1);
        Start((PuzzleName)next.Id);
        if (!hasBoughtKey && PuzzleManager.Instance.isEnterBattle) Report(type: 1, number: 1);
    }

    /// <summary>Goes on with a level that a video or a purchase had interrupted, without a key.</summary>
    public void Start(PuzzleName level) =>
        PuzzleManager.Instance.StartPuzzle(level, new() { Entry = route, ReturnTo = tower.Kind });

    /// <summary>Sells a key, or says that today's are sold out.</summary>
    public void OfferKey(Action onBought)
    {
        var (price, most) = (tower.GetKeyPrice(), tower.MaxBuyTicketCountEveryDay());
        var left = most - tower.GetTodayBuyTicketCount();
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
            Ui.ShowUI(StairScreens.Of(route).Diamonds, UIGroup.SECOND);
            return;
        }

        tower.BuyKeys(price, KeyScene, () =>
        {
            var kit = tower is ReleaseTower ? "tower" : $"{(Kit)tower.GetLevelKitId()}".ToLowerInvariant();
            OstrelMgr.Instance.SendAfData($"event_{kit}_tickets_{price}", "1");
            Report(type: 2, price);
            onBought();
        });
    }

    private void Report(int type, int number) =>
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_tower_enter, type, tower.GetReportIndex(), number);
}
