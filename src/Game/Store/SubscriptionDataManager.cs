/*
 * Reports the subscription as neither opened, active nor in effect, with 0 triple rewards left;
 * the answers are constants, so calling Init, ResetDataFromServer or ChangeTripleRewardTicketCount
 * first does not alter them.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>The subscription.</summary>
public sealed class SubscriptionDataManager : InnerSingleton<SubscriptionDataManager>
{
    [Pending("store")]
    public bool IsActived() => false;

    [Pending("store")]
    public bool IsOpened() => false;

    [Pending("store")]
    public void Init()
    {
    }

    [Pending("store")]
    public void ResetDataFromServer()
    {
    }

    [Pending("store")]
    public bool IsTakeEffect() => false;

    [Pending("store")]
    public int TripleRewardLeftCount() => 0;

    [Pending("store")]
    public void ChangeTripleRewardTicketCount(int count)
    {
    }
}
