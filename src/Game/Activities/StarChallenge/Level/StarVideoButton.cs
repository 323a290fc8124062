using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>Lets a level whose time is over go on for a video, while today has some left.</summary>
public sealed class StarVideoButton : Component
{
    public Text Label = null!;
    public Text Count = null!;

    private static ChallengeStarManager Manager => ChallengeStarManager.Instance;

    protected override void OnStart()
    {
        Label.Text = U2TimeUtils.ExtraTime(ChallengeStarManager.VideoSeconds);
        Refresh();
    }

    private void Refresh()
    {
        var left = Manager.State?.watchVideoResTimes ?? 0;
        Count.Text = $"{left}";
        Owner.SetActive(left > 0);
    }

    private void OnVideoClick() => Get<WatchVideoBtn>()!.Offer(payment =>
    {
        if (payment.IsMade) Manager.TakeVideoTime(payment, OnTime);
    });

    /// <summary>With new time the level closes this screen and goes on.</summary>
    private void OnTime(NetReply<ChallengeStarLookAdData> reply)
    {
        if (this != null) Refresh();
        if (reply.Code == NetWorkErrorCode.GACHA_NO_FREE_TIMES) ActivityDialogs.Tell(Texts.Get(TextId.NoVideosToday));
        else ActivityDialogs.Accept(reply);
    }
}
