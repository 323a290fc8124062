/*
 * Shows an offer of help in a level and, once it is accepted, has HeldPiece fly a piece to the
 * slot that the screen chooses. Offer picks the look of the button, and the click takes the
 * matching path: month card, free use or video. The video path ends in OnHelpWatched, when the ads
 * manager reports the reward.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Puzzle;

/// <summary>Offers to fly the next piece to its place: free for members and a few times for everybody, else for a video.</summary>
public sealed class HelpOffer : LevelScreenPart<LevelScreen>
{
    private const float FlightSeconds = 1;

    public SceneObject TipInfo = null!;
    public WatchVideoBtn HelpMeBtn = null!;
    public SceneObject MonthCardItem = null!;
    public SceneObject HelpMeAdImg = null!;
    public SceneObject HelpMeBg = null!;
    public Text HelpMeFreeTimeTxt = null!;

    public bool IsShown => TipInfo.ActiveSelf;

    private static bool HasMonthCard => VipDataManager.Instance.IsShowMonthTakeEffect();

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void Offer()
    {
        if (!Screen.OffersHelp || !(HasMonthCard || CNChannelTools.Instance.IsAdAvaiable())) return;
        var isFree = Player.IsHelpMeBtnHaveFreeTimes();
        // Exactly one of the three marks is active; the month card goes before free uses, and
        // those before the video.
        MonthCardItem.SetActive(HasMonthCard);
        HelpMeBg.SetActive(!HasMonthCard && isFree);
        HelpMeAdImg.SetActive(!HasMonthCard && !isFree);
        HelpMeFreeTimeTxt.Text = $"{Player.GetHelpMeBtnTimes()}";
        Screen.Held.HideToasts();
        TipInfo.SetActive(true);
    }

    public void Hide() => TipInfo.SetActive(false);

    protected override void OnStart() => this.Listen(AdsMgr.Instance.VideoRewarded, kind =>
    {
        // The event also carries the kind of reward, so videos watched for something else are
        // ignored.
        if (kind == WatchVideoRewardType.HELP_PUZZLE) OnHelpWatched();
    });

    private void OnHelpMeBtnClick()
    {
        if (HasMonthCard)
        {
            AutoMoveToPos();
        }
        else if (Player.IsHelpMeBtnHaveFreeTimes())
        {
            // A free use is spent only if a flight begins, not when no slot is found or Fly
            // refuses.
            if (AutoMoveToPos()) Player.AddHelpMeBtnTimes(-1);
        }
        else
        {
            PropPayment.Begin();
            HelpMeBtn.OnClickWatchVideo();
        }
    }

    private void OnHelpWatched()
    {
        AutoMoveToPos();
        Screen.OnHelpVideoWatched();
    }

    private bool AutoMoveToPos()
    {
        // The offer closes even if no piece can fly.
        Hide();
        var slot = Screen.FindHelpTarget();
        return slot != null && Screen.Held.Fly(slot, FlightSeconds);
    }
}
