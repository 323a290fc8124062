namespace Brenvale.Game.Player;

/// <summary>The fragment tower or the diversified tower.</summary>
public interface ITicketTower : IStagedActivity
{
    /// <summary>Whether this tower belongs to the current release.</summary>
    bool IsMustReleaseClimber();

    /// <summary>The reward frame of a running A/B test; null without one.</summary>
    PlayerIconBg? GetCurrIconBg();

    /// <summary>The kit whose unlocks still need repair.</summary>
    int GetKitSuiteFaultTolerantVal();

    void WinAll();

    void ClearKitSuiteFaultTolerantVal();
}
