using System.Collections.Immutable;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.WishTree;

/// <summary>Three trees to build. One draw a day unlocks them; what the player has reached outlasts the rounds.</summary>
public sealed class WishTreeActivityManager : CalendarActivity<WishTreeActivityManager>
{
    private const int Events = 3;
    private const int LuckyDay = 2;
    private const int SureDay = 4;

    private static readonly StoredInt draws = new("currentWishTreePrizeCountKey");
    private static readonly StoredDate lastRefresh = new("lastRefreshWishTreePrizeDateKey");
    private static readonly StoredDate firstJoin = new("firstJoinWishTreeDateKey");
    private static readonly StoredInt popUps = new("wishTreePopupAtMainShowCountKey", KeyStore.Account);

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.WishTree;

    public ImmutableArray<WishTreeLevelData> Trees { get; } =
    [
        new(PuzzleName.ThreeTrees, "1-1", 50), new(PuzzleName.ThreeTrees2, "1-3", 20), new(PuzzleName.ThreeTrees1, "1-2", 30),
    ];

    internal WishTreeShare AllTreesReward { get; } = new("threeWishTreeShareStateKey", 2020);

    private List<WishTreeLevelData> LockedTrees => [.. Trees.Where(tree => !tree.IsUnlocked)];

    public override void InitDataInfo() =>
        PopupWindowManager.Instance.Offer(GameState.WishTreeActivityPanel, TryShowPopUp, false);

    public override bool IsFinished() => IsActivated() && Trees.All(tree => tree.IsFinish);

    public override bool IsShowRedPoint() => GetPrizeCount() > 0 && !IsFinished();

    /// <summary>Also while the activity does not run; -1 for any other level.</summary>
    public int GetWishTreeIndex(PuzzleName level) => GetWishTreeDataByLevelId(level) is { } tree ? Trees.IndexOf(tree) : -1;

    public WishTreeLevelData? GetWishTreeDataByLevelId(PuzzleName level) => Trees.FirstOrDefault(tree => tree.Level == level);

    /// <summary>The draws that are left today.</summary>
    public int GetPrizeCount()
    {
        if (!IsActivated()) return 0;

        RefreshPrizeCount();
        return draws.Value;
    }

    /// <summary>Days of the calendar since the first tree was unlocked.</summary>
    public int GetJoinDaysFromFirst() => firstJoin.Last(TimeManager.Now) is { } first ? (TimeManager.Now.Date - first.Date).Days : 0;

    /// <summary>Spends the draw of today and unlocks the tree that it finds, which may be one that is open already.</summary>
    /// <returns>Null when there is nothing to draw.</returns>
    public WishTreeLevelData? Draw()
    {
        if (GetPrizeCount() < 1 || IsFinished()) return null;

        var tree = Find();
        draws.Value--;
        tree.IsUnlocked = true;
        if (firstJoin.Value is null) firstJoin.Set(TimeManager.Now);
        return tree;
    }

    /// <summary>My world opens this screen once by itself; a prepared player is spared.</summary>
    internal static void SetPopUpSeen(bool isSeen) => popUps.IsSet = isSeen;

    internal static void Report(string label, ActivityAction action) =>
        OstrelMgr.Instance.SendActivityReport(ActivityScene.ActivityScene_None, label, action, Events);

    /// <summary>A draw that was not used is lost on the next day.</summary>
    private static void RefreshPrizeCount()
    {
        var now = TimeManager.Now;
        if (lastRefresh.Last(now)?.Date >= now.Date) return;

        draws.Value = 1;
        lastRefresh.Set(now);
    }

    /// <summary>A player who draws every day has all trees on the fourth day after the first one.</summary>
    private WishTreeLevelData Find()
    {
        var (locked, days) = (LockedTrees, GetJoinDaysFromFirst());
        var findsLocked = days >= SureDay ? locked.Count > 0 : days == LuckyDay && locked.Count > 1;
        if (findsLocked) return locked[App.Current.Rng.Range(0, locked.Count)];

        var roll = App.Current.Rng.Range(0, Trees.Sum(tree => tree.Share));
        return Trees.First(tree => (roll -= tree.Share) < 0);
    }

    /// <summary>Greets nobody who could not come back, as my world has no entrance yet.</summary>
    private bool TryShowPopUp()
    {
        if (PlayerDataManager.Instance.FinishLevelNum < WishTreeEntrance.Models) return false;
        if (!IsActivated() || popUps.Value != 0 || UIManager.Instance.IsOpenPanel(GameState.WishTreeActivityPanel)) return false;

        UIManager.Instance.ShowUI(GameState.WishTreeActivityPanel);
        popUps.Value++;
        return true;
    }
}
