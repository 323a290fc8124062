namespace Brenvale.Server;

/// <summary>One prize of a wheel.</summary>
/// <param name="Tier">From 1 for the best to 3.</param>
/// <param name="Rate">How often it is hit, against the other slots.</param>
internal sealed record WheelSlot(int Id, int Goods, int Count, int Tier, int Rate);
