using Brenvale.Game.Ads;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>A feature's lucky wheel. The panel <see cref="SecondWorldTurnTablePanel"/> gets it as its input and spins it.</summary>
public interface ITurntable
{
    /// <summary>The slots, how the next spin is paid, and its price, when the wheel is shown.</summary>
    TurntableState State { get; }

    /// <summary>The kind of the video that pays a spin.</summary>
    WatchVideoRewardType VideoKind { get; }

    /// <summary>What the video needs to be restored after a kill.</summary>
    int VideoExtendParam { get; }

    /// <summary>How reports of a spin name the wheel: 1 after a result, 2 for an unfinished one, 3 for another feature's.</summary>
    int ReportKind => 3;

    /// <summary>Leaving loses the slots that are not won yet.</summary>
    bool IsLostWhenLeft { get; }

    /// <summary>Whether the player must confirm that. Asked once each time that the player wants to leave.</summary>
    bool AsksBeforeLeaving();

    void Spin(bool isVideo, bool costAds, Action<NetReply<TurntableDataReceive>> onReply);

    /// <summary>Gives the wheel up; only called when it is lost.</summary>
    void GiveUp(Action<NetReply> onReply);

    /// <summary>The panel has closed.</summary>
    void OnClosed()
    {
    }
}
