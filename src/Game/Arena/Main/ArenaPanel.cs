using Brenvale.Engine;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The arena's main screen: the season, the player's standing in it, and the ways to a battle, the lists and the shop.</summary>
/// <remarks>Its data is the reply with the player's season, which every screen that leads here has asked for.</remarks>
public sealed class ArenaPanel : DataPanelBase, IReopens
{
    public ArenaSeasonView SeasonView = null!;
    public ArenaStanding PlayerInfoLayout = null!;
    public ArenaTopPlace RankListBtn = null!;
    public ArenaTokenGoal ArenaStoreBtn = null!;
    public ArenaTicketSale Tickets = null!;
    public ArenaMatchStart PlayBtn = null!;
    public ArenaTaskTrack TaskTrack = null!;
    public ArenaCollectionButton CollectionBuffBtn = null!;

    /// <summary>The season's prize, at which the guide points first.</summary>
    public SceneObject SmallSeasonRewardImg = null!;

    private ArenaGreetings? greetings;

    /// <summary>The player's season, as the latest reply told it.</summary>
    internal static ArenaGloableMessageData? Season => Arena.Season;

    private static ArenaManager Arena => ArenaManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    Func<bool> IReopens.Reopener => () =>
    {
        if (Arena.IsOpen() != ArenaOpenState.OPEN) return false;
        ArenaEntry.Request(season => Ui.ShowUIWithInputData(GameState.ArenaPanel, UIGroup.FIRST, season));
        return true;
    };

    public override void Init(object? data)
    {
        greetings = new(this);
        Listen();
        RefreshAll();
        if (Ui.GetCurrentStateWithoutNotices() == GameState.ArenaPanel) CallLater(Greet, 0);
        if (Arena.IsOpenArenaPanelFromResult && Arena.HadPlayedArena) TravelDiaryManager.Instance.Refresh();
    }

    public override void Reset()
    {
    }

    internal void Refresh()
    {
        if (Season is not { } season) return;

        SeasonView.Show(season);
        PlayerInfoLayout.Show(season);
        RankListBtn.Show(season);
        ArenaStoreBtn.Refresh();
        Tickets.Refresh();
        CollectionBuffBtn.Refresh();
    }

    /// <summary>Opens the token shop.</summary>
    internal static void ShowArenaStore()
    {
        PlayerDataManager.Instance.OnGoToShopStore(GoodsType.BattleAreaToken);
        OstrelMgr.Instance.SendAfData("Arena_click_reward", "1");
    }

    protected override void OnStart()
    {
        Ui.ShowAntiAddictionAndPhoneLoginUI();

        // A new day brings new tickets.
        NewDayReload.Add(this, Renew);
    }

    protected override void OnDestroyed()
    {
        if (Arena.IsBuffUpRedPoint()) Arena.SetBuffUpRedPoint(false);
    }

    private void Renew() => Arena.RenewSeason(() =>
    {
        if (this != null) RefreshAll();
    });

    private void RefreshAll()
    {
        Refresh();
        RefreshTrack();
    }

    /// <summary>The celebration's track stands in the place of the season's prize, at which the guide points.</summary>
    private void RefreshTrack()
    {
        TaskTrack.Refresh();
        SmallSeasonRewardImg.SetActive(!TaskTrack.Owner.ActiveSelf || !Arena.GetIsFinishedNewPlayerGuide());
    }

    private void Listen()
    {
        this.Listen(LanguageManager.LanguageChanged, RefreshAll);
        this.Listen(Arena.StateAnswered, (_, _) => Refresh());
        this.Listen(Arena.KitsSuggested, OnKitsToBuild);
        this.Listen(Arena.GuideClosed, isFinished => ArenaGuide.AfterGreeting(this, isFinished));
        this.Listen(Arena.ResultClosed, isFinished => ArenaGuide.AfterBattle(this, isFinished));
        this.Listen(Arena.RewardClosed, _ => greetings!.ShowPriorityDialog(isFromResult: false));
        this.Listen(Arena.PriorityDialogClosed, () => greetings!.ShowPriorityDialog(isFromResult: false));
        this.Listen(Arena.WeekRewardClaimed, reward => greetings!.ShowWeekReward(reward));
        this.Listen(AchievementDataManager.Instance.ArenaRewardClosed, () => greetings!.ShowNextBadge());
        this.Listen(AchievementDataManager.Instance.AnimationClosed, () => greetings!.ShowNextBadge());
    }

    /// <summary>The first visit starts with the guide; any other with what has happened since the last one.</summary>
    private void Greet()
    {
        var isFromResult = Arena.IsOpenArenaPanelFromResult;
        (Arena.HadCostTicketBefore, Arena.HadPlayedArena, Arena.IsOpenArenaPanelFromResult) = (false, false, false);

        // The note of a new day would come after the first battle of the same day.
        if (isFromResult || !Arena.GetIsFinishedNewPlayerGuide()) Arena.SaveCurOpenDateTime();
        if (Arena.GetIsFinishedNewPlayerGuide()) greetings!.ShowPriorityDialog(isFromResult);
        else if (!isFromResult && Season?.ArenaState == ArenaStatus.OPENING)
            Ui.ShowUIWithInputData(GameState.ArenaGuidePanel, UIGroup.SECOND, false);
    }

    private void ShowArenaDetailsData()
    {
        OstrelMgr.Instance.SendAfData("Arena_click_directions", "1");
        PlayerInfoLayout.OnClickPlayerTier();
    }

    private void OnVideoBtnClick() =>
        CGVideoManager.Instance.PlayCGVideo(Arena.IsNextSeasonKitOpen() ? CGVideoType.Arena_Next_Season : CGVideoType.Arena);

    private void OnChangeModelClick() => Arena.RequestChangeModel();

    private void OnKitsToBuild(RemoteCallBackState state, ArenaChangeModelData? reply)
    {
        if (reply is { code: 0 }) Ui.ShowUIWithInputData(GameState.ArenaChangeModelPanel, UIGroup.SECOND, reply);
        else RequestDialogs.AskToRetry(reply is null ? TextId.NoNetwork : TextId.DataError, Arena.RequestChangeModel);
    }

    private void OnClickClose()
    {
        if (Ui.IsOpenPanel(GameState.GuideForcePanel) || Ui.IsOpenPanel(GameState.ArenaGuidePanel)
            || Ui.IsOpenPanel(GameState.SaleGiftDialog)) return;

        Ui.Back(GameState.ArenaPanel, () => Ui.ShowUI(GameState.ExplorePanel));
    }
}
