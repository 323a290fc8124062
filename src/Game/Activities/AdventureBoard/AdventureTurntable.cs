using Brenvale.Game.Ads;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>The wheel that a cell of the adventure board brings. After its free spin the player may leave it at any time.</summary>
internal sealed class AdventureTurntable : ITurntable
{
    private const int Kind = 2;

    public TurntableState State => (TurntableState?)Board.Latest ?? new();

    public WatchVideoRewardType VideoKind => WatchVideoRewardType.Ad_AdventureTurnTable;

    public int VideoExtendParam => 0;

    public bool IsLostWhenLeft => false;

    private static AdventureManager Board => AdventureManager.Instance;

    public bool AsksBeforeLeaving() => false;

    public void Spin(bool isVideo, bool costAds, Action<NetReply<TurntableDataReceive>> onReply) =>
        Board.Spin(new() { type = isVideo ? 1 : 0, costAds = costAds ? 1 : 0, turnTableType = Kind }, onReply);

    public void GiveUp(Action<NetReply> onReply)
    {
    }
}
