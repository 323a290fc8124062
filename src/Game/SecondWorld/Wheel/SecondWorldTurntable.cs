using Brenvale.Game.Ads;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The wheel that the second world's results bring.</summary>
/// <param name="level">The level that brought it; none for a wheel that was left unfinished.</param>
/// <param name="onClosed">Runs when the player has left the wheel.</param>
public sealed class SecondWorldTurntable(PuzzleName level = PuzzleName.None, Action? onClosed = null) : ITurntable
{
    private const int Kind = 1;
    private const int Unfinished = -1;

    private static readonly StoredBool hasLeftBefore = new("giveUp");

    public TurntableState State => World.Wheel;

    public WatchVideoRewardType VideoKind => WatchVideoRewardType.SecondWorldTurnTable;

    public int VideoExtendParam => (int)level;

    public int ReportKind => level == PuzzleName.None ? 2 : 1;

    public bool IsLostWhenLeft => true;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    /// <summary>Once only, but always for a wheel that the player has kept before.</summary>
    public bool AsksBeforeLeaving()
    {
        var asks = level == PuzzleName.None || !hasLeftBefore.Value;
        hasLeftBefore.Value = true;
        return asks;
    }

    public void Spin(bool isVideo, bool costAds, Action<NetReply<TurntableDataReceive>> onReply) => World.SendTurntableDataReceiveReq(
        new()
        {
            type = isVideo ? 1 : 0,
            levelId = level == PuzzleName.None ? Unfinished : (int)level,
            costAds = costAds ? 1 : 0,
            turnTableType = Kind,
        }, onReply);

    public void GiveUp(Action<NetReply> onReply) => World.SendDeleteTurntableDataReq(onReply);

    /// <summary>The stored result stays as long as its coins are to be had.</summary>
    public void OnClosed()
    {
        if (World.GetLevelData(level) is not { getCoin: true }) World.ClearExceptionLevelData(true, (int)level);
        onClosed?.Invoke();
    }
}
