/*
 * Presents a finished battle and controls when the player may leave it. Init fills both sides,
 * reports the battle, books the honor and locks the buttons until ArenaResultRewards calls back.
 * Both ways out first ask the server for the arena's data, and OnArenaAnswered then leaves or
 * offers a retry. The stored result and the replay flag carry the player's choice across that
 * request.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>After a battle: who won and why. The rewards follow, and then the way back to the arena or to the player's model.</summary>
public sealed class ArenaResultPanel : DataPanelBase
{
    private const string Pictures = "TextureUI/Arena/ArenaResultPanel";

    private ArenaMatchResultData? result;
    /// <summary>
    /// Set by the replay button and read in Leave. It outlives a failed request, so a retry still
    /// leads to the model.
    /// </summary>
    private bool isNeedGoTargetLevel;

    public Image ResultImg = null!;
    public Text ResultTitle = null!;
    public SceneObject GoldLight = null!;
    public SceneObject Celebration = null!;
    public BattleResultPlayerInfoController MyInfo = null!;
    public BattleResultPlayerInfoController OtherInfo = null!;
    public ArenaTagStrip Tags = null!;
    public Text TipText = null!;

    /// <summary>Tells where the opponent's model comes from.</summary>
    public SceneObject HowToGetBtn = null!;
    public Button SureBtn = null!;
    public Button ReplayBtn = null!;
    public ArenaSuccessTipEnterController SuccessTip = null!;
    public ArenaResultRewards Rewards = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public override void Init(object? data)
    {
        result = data as ArenaMatchResultData;
        // Both scores are needed; without either, nothing is shown, reported or booked.
        if (result is not { myMatchScore: { } mine, opponentMatchScore: { } others }) return;

        ShowOutcome(result.win);
        MyInfo.SetData(mine, true, others, result.win);
        OtherInfo.SetData(others, false, mine, !result.win);
        Tags.Show(result.mainProperty, result.title1, result.title2, (PuzzleName)mine.modelId);
        TipText.Text = Texts.Get(ArenaScores.TipFor(mine, others));
        HowToGetBtn.SetActive(mine.modelId != others.modelId);
        // Must run before RaiseHonor, because Report adds addScore itself: with 1200 honor and 25
        // won it sends 1225, but after the booking it would send 1250.
        Report(result, mine, others);
        SetDone(false);
        // RaiseHonor runs before Show does, as its argument, so the rewards already find the new
        // rank in ArenaManager.
        Rewards.Show(result, RaiseHonor(result), () => SetDone(true));
    }

    public override void Reset()
    {
    }

    /// <summary>Leads back to the arena; the guide's last step on this screen, too.</summary>
    public void SureBtnClickHandler() =>
        Arena.RequestBattleAreaGlobalData(OnArenaAnswered, new() { AlertOnFailure = false, AlertWithoutNetwork = true });

    /// <summary>Takes over the new honor; true when it has brought a new rank.</summary>
    private static bool RaiseHonor(ArenaMatchResultData result)
    {
        // Has to be read before the honor is set; an equal or lower rank afterwards gives false.
        var before = Arena.GetCurrentTier();
        Arena.SetCurrentHonorScore(Arena.GetCurrentHonorScore() + result.addScore);
        return before < Arena.GetCurrentTier();
    }

    private static void Report(ArenaMatchResultData result, MatchScoreData mine, MatchScoreData others) => ThinkingMgr.Instance.Dispatch(
        ThinkingEventKey.Arena_battle_result, result.win ? 1 : 2, Arena.GetCurrentHonorScore() + result.addScore,
        FormattableString.Invariant($"{result.mainProperty}_{result.title1}_{result.title2}|{mine.totalScore}_{mine.modelId}|")
        + FormattableString.Invariant($"{others.totalScore}_{others.modelId}_{others.userId}"));

    private void ShowOutcome(bool isWon)
    {
        ResultImg.Sprite = Resources.Load<Sprite>($"{Pictures}/{(isWon ? "jjc_js_icon_sl" : "jjc_js_icon_sb")}.png");
        ResultTitle.Text = Texts.Get(isWon ? TextId.ArenaWon : TextId.ArenaLost);
        GoldLight.SetActive(isWon);
        Celebration.SetActive(isWon);
        SuccessTip.SetAnimationState(!isWon);
        HomeUi.PlaySound(isWon ? "win" : "lose");
    }

    /// <summary>The screen can be left once the rewards have been shown.</summary>
    private void SetDone(bool isDone)
    {
        SureBtn.Interactable = ReplayBtn.Interactable = isDone;
        SuccessTip.SetEnabled(isDone);
        // The guide gets its step only now, since the button can't be used while rewards are still
        // being shown.
        if (isDone && ArenaGuide.IsRunning) ArenaGuide.OnResult(SureBtn.Owner, SureBtnClickHandler);
    }

    private void OnClickReplayPuzzle()
    {
        isNeedGoTargetLevel = true;
        SureBtnClickHandler();
    }

    private void OnClickShowResultDetail() => Ui.ShowUIWithInputData(GameState.ArenaBattleResultDetailPanel, UIGroup.SECOND, result);

    private void OnClickHowToGetPuzzle() => HomeUi.Tell(
        ArenaScores.OriginOf((PuzzleName)(result?.opponentMatchScore?.modelId ?? 0)), Texts.Get(TextId.KitGotIt));

    private void OnArenaAnswered(ArenaGloableMessageParse? season)
    {
        // The reply can arrive after the panel is gone.
        if (IsDestroyed) return;

        GameApp.State.ActiveState(StateName.SelectLevelState);
        HomeUi.Close(GameState.ArenaBattleDetailPanel);
        // No data means that the request failed. The result panel stays open behind the question,
        // and only declining leads to MyWorld.
        if (season is null) AskAgain();
        else Leave(season);
    }

    private void AskAgain() => RequestDialogs.AskToRetry(TextId.RequestFailed, SureBtnClickHandler, () =>
        {
            HomeUi.Close(GameState.ArenaResultPanel);
            Ui.ShowUI(GameState.MyWorld);
        }, TextId.LeaveWheel);

    private void Leave(ArenaGloableMessageParse season)
    {
        Arena.IsOpenArenaPanelFromResult = true;
        HomeUi.Close(GameState.ArenaResultPanel);
        // Where no place is found for the player's own model, a replay falls through to the arena
        // like the other button.
        if (isNeedGoTargetLevel && ArenaScores.Find((PuzzleName)result!.myMatchScore!.modelId) is { } place)
        {
            SearchLevelNodeScript.GoTo(place);
            // Skips the arena panels and ResultClosed, which is raised only on the way back to the
            // arena.
            return;
        }

        Ui.ShowUI(GameState.ExplorePanel);
        Ui.ShowUIWithInputData(GameState.ArenaPanel, UIGroup.FIRST, season);
        Arena.ResultClosed.Raise(!ArenaGuide.IsRunning);
    }
}
