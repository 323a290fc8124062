namespace Brenvale.Protocol;

/// <summary>Request and reply of the switch that hides the card from other players.</summary>
public sealed record PlayerChangeInfoPublicStateData(int closeShare);
