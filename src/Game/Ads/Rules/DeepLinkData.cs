namespace Brenvale.Game.Ads;

/// <summary>A link by which the game was opened.</summary>
public sealed record DeepLinkData(DeepLinkNames Name, string SdkData, string ClientData);
