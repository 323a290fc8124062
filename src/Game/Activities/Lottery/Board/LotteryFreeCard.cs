/*
 * Lets the player claim the free card and counts down to the next one. Show keeps the data on
 * which CanEarn and the texts rest. Claiming through the button, with or without a video, or
 * through a tap on a card ends in Earn, which stores the claim and raises Earned so that the board
 * can redraw its prices.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>The button that earns the day's free card, and the time until the next one.</summary>
public sealed class LotteryFreeCard : Component
{
    public WatchVideoBtn AdButton = null!;
    public Image AdIcon = null!;
    public Text ResTimeText = null!;
    public SceneObject NetText = null!;
    public Sprite IconWithoutVideo = null!;

    private CharLotteryConfigData data = new();

    public Signal Earned { get; } = new();

    private bool CanEarn => data.HasFreeCard && !data.IsNextCardFree;

    public void Show(CharLotteryConfigData shown)
    {
        // The seconds count from the arrival of the data, so a redraw with the same data must not
        // restart them: with 60 seconds left and a redraw after 20, the wait would grow to 80.
        if (shown != data) CountDown(Deadline.In(TimeSpan.FromSeconds(shown.adResTime)));
        data = shown;
        AdButton.Get<Button>()!.IsFaded = !CanEarn;
        if (!CharacterLotteryManager.NeedsVideo) AdIcon.Sprite = IconWithoutVideo;
        // The time shows only when no free turn is left and NetText hasn't taken its place.
        ResTimeText.Owner.SetActive(data.freeTimes < 1 && !NetText.ActiveSelf);
    }

    /// <summary>Makes the next card free if one waits that needs no video.</summary>
    public void EarnWithoutVideo()
    {
        if (!IsDestroyed && CanEarn && !CharacterLotteryManager.NeedsVideo) Earn(owesTicket: false);
    }

    private void CountDown(Deadline nextFreeCard)
    {
        NetText.SetActive(false);
        // At zero NetText replaces the time and fresh data are requested. Their arrival starts the
        // next countdown, which hides NetText again.
        Countdown.Show(ResTimeText, nextFreeCard, U2TimeUtils.Clock, () =>
        {
            ResTimeText.Owner.SetActive(false);
            NetText.SetActive(true);
            CharacterLotteryManager.Instance.Refresh();
        });
    }

    private void OnAdBtnCallBack()
    {
        if (!CanEarn) ActivityDialogs.Tell(Texts.Get(WhyNot()));
        else if (!CharacterLotteryManager.NeedsVideo) Earn(owesTicket: false);
        else AdButton.Offer(OnVideoEnded);
    }

    /// <summary>
    /// Asked only when CanEarn is false. The order matters: a card already claimed is named first,
    /// then free turns that don't apply to this card, and last a used-up turn.
    /// </summary>
    private int WhyNot() =>
        data.IsNextCardFree ? TextId.LotteryGuidePick
        : data.freeTimes > 0 ? TextId.LotteryOnlyFirstCardFree
        : CharacterLotteryManager.NeedsVideo ? TextId.LotteryVideoUsed : TextId.LotteryFreeCardUsed;

    private void OnVideoEnded(VideoPayment payment)
    {
        // An owed ticket counts as payment too, but it is remembered so that the draw can send it
        // along.
        if (payment.IsMade) Earn(owesTicket: payment == VideoPayment.OwedTicket);
    }

    private void Earn(bool owesTicket)
    {
        (LotteryKeys.HadWatchAd.Value, LotteryKeys.OwesAdTicket.Value) = (true, owesTicket);
        HomeUi.PlaySound("sparkle");
        Earned.Raise();
    }
}
