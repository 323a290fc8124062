/*
 * Shows the finished model and the seconds used, then fades in the way out after a pause. A press
 * reports the win, and the reply decides between leaving and another try; a test level leaves at
 * once without a report. Leaving runs through Leave, which may show an ad, counts the victory and
 * hands over to the manager.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>The model of a star is built in time. The way out tells the server, which lights the star.</summary>
public sealed class ChallengeStarResultVictoryPanel : Component
{
    private const float Pause = 1;
    private const float FadeSeconds = 0.6f;
    private const int SecondsBetweenAds = 30;

    public RewardPicture Picture = null!;
    public Text LevelName = null!;
    public Text PlaceName = null!;
    public Text TimeText = null!;
    public PanelGroup Actions = null!;
    public Button NextBtn = null!;

    private static ChallengeStarManager Manager => ChallengeStarManager.Instance;

    protected override void OnStart()
    {
        var level = PuzzleManager.Instance.CurrentLevel;
        Picture.ShowLevel(level);
        LevelName.Text = LevelNames.Of(level);
        PlaceName.Text = LevelPlaces.Of(level);
        TimeText.Text = Texts.Labelled(TextId.TimeUsed, U2TimeUtils.Amount(Manager.Attempt?.SecondsUsed ?? 0));
        (Actions.Alpha, NextBtn.Interactable) = (0, false);
        CallLater(ShowActions, Pause);
    }

    private void ShowActions()
    {
        NextBtn.Interactable = true;
        Animate.Fade(Actions, 1, FadeSeconds);
    }

    private void OnClickNextLevel()
    {
        // Blocks a second report while the first is on its way; OnTold enables the button again.
        NextBtn.Interactable = false;
        if (Manager.IsTestLevel) Leave();
        else Manager.UpdateChallengeLevelRequest(ChallengeStarCloseType.Won, OnTold);
    }

    /// <summary>A refusal, as after the end of the round, leads out as well. Without an answer the player can try again.</summary>
    private void OnTold(NetReply reply)
    {
        // The reply can come when the screen is already gone, so the button is guarded, while
        // leaving still goes ahead.
        if (this != null) NextBtn.Interactable = true;
        if (reply.Code == NetWorkErrorCode.GACHA_ACTIVITY_END && Manager.IsActivated()) ActivityDialogs.TellOfNextRound(Leave);
        else if (ActivityDialogs.Accept(reply, reply.IsRefused ? Leave : null)) Leave();
    }

    private static void Leave()
    {
        // An ad needs the manager's flag, which video help during the level clears, and an
        // interstitial time of at least 30: 29 shows none, 30 does.
        var ads = AdsMgr.Instance;
        if (Manager.IsShowInterstitialAd && ads.GetInterstitialTime() >= SecondsBetweenAds)
            ads.ShowInterstitialAd(InterstitialScene.ChllengeStarVictory);
        StarKeys.Victories.Value++;
        Manager.LeaveLevel();
    }
}
