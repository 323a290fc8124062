using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>Asks whether the player really leaves a star's level, which then starts over.</summary>
public sealed class ChallengeStarGiveUpPanel : DataPanelBase
{
    /// <summary>The panel's data: the player's own choice, during the level.</summary>
    public const int OwnChoice = 1;

    /// <summary>The panel's data: it was opened by the screen that tells that the time is over.</summary>
    public const int TimeIsOver = 2;

    private int reason = OwnChoice;
    private bool isLeaving;

    public StarVideoButton Video = null!;
    public SceneObject ContinueBtn = null!;

    private static ChallengeStarManager Manager => ChallengeStarManager.Instance;

    public override void Init(object? data)
    {
        if (data is int kind) reason = kind;
        var offersVideo = reason == TimeIsOver && Manager.State is { watchVideoResTimes: > 0 };
        Video.Owner.SetActive(offersVideo);
        ContinueBtn.SetActive(!offersVideo);
    }

    public override void Reset()
    {
    }

    private void OnContinueBtnCallBack()
    {
        if (isLeaving) return;

        if (reason == OwnChoice) BattlePanel.Current.OrNone()?.SetClockRunning(true);
        HomeUi.Close(GameState.ChallengeStarGiveUpPanel);
    }

    private void OnGiveUpBtnCallBack()
    {
        if (isLeaving) return;

        isLeaving = true;
        if (Manager.IsTestLevel) Manager.LeaveLevel();
        else Manager.UpdateChallengeLevelRequest(
            reason == OwnChoice ? ChallengeStarCloseType.Quit : ChallengeStarCloseType.TimeOver, OnTold);
    }

    /// <summary>A refusal, as after the end of the round, leads out as well.</summary>
    private void OnTold(NetReply reply)
    {
        isLeaving = false;
        if (ActivityDialogs.Accept(reply, reply.IsRefused ? Manager.LeaveLevel : null)) Manager.LeaveLevel();
    }
}
