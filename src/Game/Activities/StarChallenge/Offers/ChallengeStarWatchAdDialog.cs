/*
 * Trades watched videos for time and stays open while more are left. A press offers a video, a
 * made payment goes to the manager, and OnTime redraws today's time and the count before it
 * decides whether to close.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>Gives time for videos when today's is used up.</summary>
public sealed class ChallengeStarWatchAdDialog : Component
{
    private const float PulseSeconds = 0.25f;

    public Text BodyText = null!;
    public Text YesText = null!;
    public Text AdCountText = null!;
    public WatchVideoBtn YesBtn = null!;

    private static ChallengeStarManager Manager => ChallengeStarManager.Instance;

    protected override void OnStart()
    {
        YesText.Text = U2TimeUtils.ExtraTime(ChallengeStarManager.VideoSeconds);
        Show();
    }

    private void Show()
    {
        BodyText.Text = Texts.Get(TextId.TimeLeftToday) + U2TimeUtils.Amount(Manager.GetTodayLeftTime());
        AdCountText.Text = $"{Manager.State?.watchVideoResTimes ?? 0}";
    }

    private void OnClickYes() => YesBtn.Offer(payment =>
    {
        if (payment.IsMade) Manager.TakeVideoTime(payment, OnTime);
    });

    private void OnTime(NetReply<ChallengeStarLookAdData> reply)
    {
        if (this == null) return;

        Show();
        // Without videos for today the dialog closes after the message; another failure leaves it
        // open for a new try. After a success with 0 left it closes at once, and with 1 or more
        // the text grows to 1.25 and shrinks back, a quarter of a second each way.
        if (reply.Code == NetWorkErrorCode.GACHA_NO_FREE_TIMES) ActivityDialogs.Tell(Texts.Get(TextId.NoVideosToday), OnClickClose);
        else if (!ActivityDialogs.Accept(reply)) return;
        else if (reply.Data!.watchVideoResTimes < 1) OnClickClose();
        else Animate.Scale(BodyText.Owner, 1.25f, PulseSeconds).OnDone(() => Animate.Scale(BodyText.Owner, 1, PulseSeconds));
    }

    private void OnClickClose() => HomeUi.Close(GameState.ChallengeStarWatchAdDialog);
}
