/*
 * Measures participation against targetTimes, from which the base class derives the status.
 */
namespace Brenvale.Game.Activities.Hub;

/// <summary>A reward for taking part a number of times.</summary>
public sealed class WelfareItemPatiData(WelfareActivityModel model, int id, int lanId, string? reward, int targetTimes)
    : WelfareItemData(model, id, reward)
{
    /// <summary>
    /// The count is capped, so 7 of 5 shows as 5/5; a received item stays full whatever the manager
    /// counts.
    /// </summary>
    public int CurTimes => IsReceived ? targetTimes : Math.Min(Activity.GetParticipationTimes(), targetTimes);

    protected override bool IsReached => CurTimes >= targetTimes;

    public override string GetDesc() => $"{Texts.Get(lanId, targetTimes)} ({CurTimes}/{targetTimes})";
}
