namespace Brenvale.Game.Player;

/// <summary>An activity whose state shows on the cards of its kits.</summary>
public interface IKitCardActivity : IKitActivity
{
    bool IsFinished();

    /// <summary>For activities that have had other kits before.</summary>
    bool IsFinishedByKitId(Kit kit) => IsFinished();

    /// <summary>In milliseconds.</summary>
    long GetLeftTime();

    TimeSpan LeftTime() => TimeSpan.FromMilliseconds(GetLeftTime());

    bool IsShowRankList(Kit kit) => false;
}
