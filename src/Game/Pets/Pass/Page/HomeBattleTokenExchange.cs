/*
 * Draws the track of the pass, scrolls it and takes its rewards. Refresh makes one row for each
 * level, and taps on rewards come back through OnTapped. A taken reward, or TakeAll, ends in
 * OnTaken, which glides to the present level and hands the rewards to PassRewards. When a notice
 * is closed, RewardPanelClosed leads to OnNoticeClosed, which asks for the next one. Scroll
 * positions run from 1 at the top to 0 at the bottom.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The track of the pass, from the first level down. It takes rewards and presents them.</summary>
public sealed class HomeBattleTokenExchange : Component
{
    private const float ScrollSeconds = 0.5f;

    /// <summary>Levels that stay in sight above the one that matters.</summary>
    private const float LevelsAbove = 1.2f;

    private readonly PassRewards rewards = new();

    public ScrollView List = null!;
    public HomeBattleTokenTaskItem Row = null!;
    public RewardTip Tip = null!;
    public FeaturedReward BaseFlag = null!;
    public FeaturedReward BpFlag = null!;

    private static PetHomeBattleManager Pass => PetHomeBattleManager.Instance;

    private List<HomeBattleTokenRewardData> Levels => Pass.Levels;

    /// <summary>The first reward that can be taken, or else the next one; the last one at the end of the track.</summary>
    private int PresentIndex
    {
        get
        {
            var index = Levels.FindIndex(IsReady);
            if (index < 0) index = Levels.FindIndex(level => level.state == PetHomeBattleRewardStatus.UnReceive);
            // An empty track gives -1, which PlaceOf turns into the top of the list.
            return index < 0 ? Levels.Count - 1 : index;
        }
    }

    private float HiddenHeight => List.Content!.Height - List.Viewport!.Height;

    public void Refresh()
    {
        var (levels, hearts) = (Levels, PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeBattleToken));
        // Each row also gets the needs of its neighbours, with 0 before the first level and after
        // the last.
        Row.ShowCopies(levels.Index(), (row, entry) => row.Show(
            entry.Item, levels.ElementAtOrDefault(entry.Index - 1)?.needNum ?? 0, levels.ElementAtOrDefault(entry.Index + 1)?.needNum ?? 0,
            hearts, this));
        ShowFlags();
    }

    public void ScrollToPresent()
    {
        // Rows may have just been added, and PlaceOf reads the height of the content, so the
        // layout is rebuilt first.
        List.Content!.RebuildLayout();
        List.VerticalPosition = PlaceOf(PresentIndex);
        ShowFlags();
    }

    public void ScrollTo(int levelId)
    {
        // An id that is not on the track leaves the list where it is.
        if (Levels.FindIndex(level => level.id == levelId) is >= 0 and var index) GlideTo(index);
    }

    public void TakeAll()
    {
        // The 0 stands where a single tap passes its level's id, and the paid row is included only
        // if IsActivatedBp is true.
        if (Levels.Exists(IsReady)) Pass.GetTokenReward(0, Pass.IsActivatedBp, OnTaken);
        else UIManager.Instance.ShowToast(Texts.Get(TextId.NothingToClaim));
    }

    /// <summary>
    /// The status is checked first: a ready reward is taken, and a locked one leads to the offer of
    /// the paid row. Any other is only explained, by its level's name or by its goods' name and
    /// description.
    /// </summary>
    internal void OnTapped(HomeBattleTokenRewardItem reward)
    {
        if (reward.Status == PetHomeBattleRewardStatus.CanReceive) Pass.GetTokenReward(reward.Level.id, reward.IsPaidRow, OnTaken);
        else if (reward.Status == PetHomeBattleRewardStatus.CanReceiveButLocked)
            UIManager.Instance.ShowUI(GameState.PetHomeBattlePrivilegePanel, UIGroup.SECOND);
        else if (reward.IsPuzzle) Tip.Explain(reward.Owner, LevelNames.Of((PuzzleName)reward.RewardId), "", reward.RewardId);
        else Tip.Explain(reward.Owner, NameOf(reward.RewardId), GoodItemsManager.Instance.GetGoodsDescription(reward.RewardId));
    }

    protected override void OnStart()
    {
        List.Changed.Add(_ => ShowFlags());
        this.Listen(Pass.RewardPanelClosed, OnNoticeClosed);
    }

    private static string NameOf(int goods) => GoodItemsManager.Instance.GetIconName((GoodsType)goods);

    private static bool IsReady(HomeBattleTokenRewardData level) =>
        level.state == PetHomeBattleRewardStatus.CanReceive || level.vipState == PetHomeBattleRewardStatus.CanReceive;

    /// <summary>
    /// Takes all rows as equally high. With 20 levels, a content of 2000 and a viewport of 800,
    /// index 8 gives 1 - 6.8 * 100 / 1200, about 0.43. A list that fits its viewport stays at 1.
    /// </summary>
    private float PlaceOf(int index) => HiddenHeight <= 0
        ? 1
        : 1 - Math.Clamp((index - LevelsAbove) * List.Content!.Height / Math.Max(Levels.Count, 1) / HiddenHeight, 0, 1);

    private void GlideTo(int index)
    {
        // Stopped first, so that the list's own movement does not work against the glide.
        List.Stop();
        Animate.Float(List, () => List.VerticalPosition, place => List.VerticalPosition = place, PlaceOf(index), ScrollSeconds)
            .Ease(Ease.OutCubic);
    }

    /// <summary>A featured reward that lies further down has a flag at the lower edge, which leads to it.</summary>
    private void ShowFlags()
    {
        // Counts the levels above the lower edge. At position 0.5, with a content of 2000, a
        // viewport of 800 and 20 levels, it is (600 + 800) / 2000 * 20 = 14, so a featured level
        // from index 14 on gets the flag.
        var lastSeen = (int)(((1 - List.VerticalPosition) * HiddenHeight + List.Viewport!.Height) / List.Content!.Height * Levels.Count);
        BaseFlag.Show(Pass.GetFeatured(isPaidRow: false).Find(level => Levels.IndexOf(level) >= lastSeen), isPaidRow: false);
        BpFlag.Show(Pass.GetFeatured(isPaidRow: true).Find(level => Levels.IndexOf(level) >= lastSeen), isPaidRow: true);
    }

    private void OnTaken(NetReply<HomeBattleTokenRewardResData> reply)
    {
        // The page may have been destroyed before the reply came.
        if (this == null || !ActivityDialogs.Accept(reply)) return;

        GlideTo(PresentIndex);
        rewards.Present(reply.Data!.taskRewardList);
    }

    /// <summary>Once all rewards were taken and seen, the finished overlay covers the page.</summary>
    private void OnNoticeClosed()
    {
        // ShowNext is asked first, so the end of the pass is not looked at while it still returns
        // true.
        if (!rewards.ShowNext() && Pass.IsFinished()) OverallActivityManager.Instance.RefreshOverallActivity();
    }
}
