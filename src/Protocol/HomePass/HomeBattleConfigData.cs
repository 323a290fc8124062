namespace Brenvale.Protocol;

/// <summary>The whole season.</summary>
public sealed class HomeBattleConfigData : HomeBattleState
{
    public int activityId;

    /// <summary>The milliseconds that are left.</summary>
    public long resTimes;
    public int openState;
    public long startTime;
    public long endTime;

    /// <summary>The seconds until the daily tasks begin again.</summary>
    public int dayLeftTime;
}
