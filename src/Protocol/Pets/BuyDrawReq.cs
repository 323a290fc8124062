namespace Brenvale.Protocol;

/// <summary>Buys the plan of a piece of furniture; the way of paying is one that its row names.</summary>
public sealed record BuyDrawReq(int furnitureId, int buyType);
