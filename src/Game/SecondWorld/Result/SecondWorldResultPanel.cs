using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The screen after a level of the second world: first the finished model with its description, then stars and rewards.</summary>
public sealed class SecondWorldResultPanel : Component, IResultScreen
{
    private const int MostStars = 3;
    private const float SecondsBeforeExit = 1;

    public SceneObject NormalShow = null!;
    public LiveCameraView CameraShow = null!;
    public DescriptionPage ShowMode = null!;
    public ScoredResultPage ShowEnd = null!;
    public ResultPictures Pictures = null!;
    public HomeWorldButton GuideMainTutorial = null!;

    /// <summary>Swallows touches while the level is left.</summary>
    public SceneObject Shield = null!;

    private bool isSent;

    public GameState State => GameState.SecondWorldResultPanel;

    public PuzzleName Level { get; private set; }

    private static SecondWorldManager World => SecondWorldManager.Instance;

    private static PuzzleManager Play => PuzzleManager.Instance;

    /// <summary>Only looking at a model with three stars has no result.</summary>
    private bool HasResult => World.IsAutoOperate || World.IsThreeStarReplay || World.GetPuzzleLevelStarNum(Level) < MostStars;

    /// <summary>The level has a star, or wins its first one by this result. Only such a model can stand on the home page.</summary>
    private bool HasStar => World.GetFinishStatus(Level)
        || (World.GetStarNeedByPuzzle(Level) is [var need, ..] && SecondWorldPuzzleManager.Instance.GetCurCombosScore() >= need);

    /// <summary>Shows a result that was sent from the character choice, which it closes.</summary>
    public static void Receive(NetReply<ChallengeLevelData> reply) =>
        HomeUi.Find<SecondWorldResultPanel>(GameState.SecondWorldResultPanel).OrNone()?.OnResult(reply);

    public void OnClickContinueBtn()
    {
        if (HasResult) SendResult();
        else Leave();
    }

    public void ShowCameraView(bool isShown)
    {
        NormalShow.SetActive(!isShown);
        CameraShow.Owner.SetActive(isShown);
    }

    /// <summary>The result is sent before; what it leaves untaken comes with the next one.</summary>
    public void PayOwed(Action goOn)
    {
        if (isSent || !HasResult) goOn();
        else SendResult(goOn);
    }

    public void ExitBattling(bool showsInterstitial)
    {
        if (Shield.ActiveSelf) return;
        Shield.SetActive(true);
        if (showsInterstitial) AdsMgr.Instance.ShowInterstitialAd(InterstitialScene.PuzzleEnd);
        PlayerDataManager.Instance.SetLevelOnEnterNotCompleteValue(Level, false);
        UIManager.Instance.ShowUI(GameState.Loading);
        CallLater(Exit, SecondsBeforeExit);
    }

    /// <summary>Ends the level without a screen of its own.</summary>
    public static void EndLevel()
    {
        (World.IsThreeStarReplay, World.IsAutoOperate) = (false, false);
        World.ResetUpCharacterList();
        SecondWorldPuzzleManager.Instance.SecondWorldPuzzleExit();
        HomeUi.Close(GameState.SecondWorldTurnTablePanel);
        Play.ExitBattle();
    }

    protected override void OnStart()
    {
        Level = Play.CurrentLevel;
        var isInterrupted = World.IsHaveAdExceptionData(Level);
        UIManager.Instance.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
        Shield.SetActive(false);
        ShowCameraView(false);
        ShowMode.Owner.SetActive(false);
        ShowMode.ShowWays(coins: 0, hasExtras: false);
        ShowEnd.Owner.SetActive(false);
        Pictures.Prepare();
        GuideMainTutorial.Refresh();
        if (!HasStar) GuideMainTutorial.Owner.SetActive(false);
        if (isInterrupted) ShowResult(World.GetLevelData(Level)!, isInterrupted);
        else ShowMode.Show(Level, Play.HasBeatenTime && !World.IsAutoOperate);
    }

    protected override void OnDestroyed() => Play.SetNewRecord(false);

    private void OnClickCamera() => CameraShow.OpenCameraModel();

    private void Leave() => ExitBattling(showsInterstitial: false);

    private void SendResult(Action? then = null) =>
        SecondWorldPuzzleManager.Instance.SendRequestResultData(World.IsAutoOperate, reply => OnResult(reply, then));

    private void OnResult(NetReply<ChallengeLevelData> reply, Action? then = null)
    {
        if (!reply.IsOk)
        {
            RequestDialogs.AskToRetry(TextId.NoConnection, reply.SendAgain, GiveUp, TextId.LeaveWheel);
            return;
        }

        isSent = true;
        HomeUi.Close(GameState.CharacterChoicePanel);
        if (then is null) ShowResult(reply.Data, isInterrupted: false);
        else then();
    }

    /// <summary>A result that is shown already stays, with the rewards that are still to be taken.</summary>
    private void GiveUp()
    {
        if (!ShowEnd.Owner.ActiveSelf) Leave();
    }

    private void ShowResult(ChallengeLevelData result, bool isInterrupted)
    {
        isSent = true;
        ShowMode.Owner.SetActive(false);
        ShowEnd.Show(result, isInterrupted);
    }

    private void Exit()
    {
        UIManager.Instance.HideUI(State);
        EndLevel();
    }
}
