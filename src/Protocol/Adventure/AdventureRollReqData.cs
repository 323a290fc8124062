namespace Brenvale.Protocol;

/// <summary>Rolls the dice, or moves by the number chosen for a red dice.</summary>
/// <param name="type">1 for an ordinary roll, 2 for a red dice.</param>
public sealed record AdventureRollReqData(int activityId, int type, int number);
