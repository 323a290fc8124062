using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Ui;

/// <summary>How long an activity goes on.</summary>
/// <param name="KitId">The kit that it is about.</param>
/// <param name="LeftDays">Whole days; 0 on the last one.</param>
public sealed record ActivityCountdownData(int KitId, int LeftDays, OverallActivityType ActivityType);
