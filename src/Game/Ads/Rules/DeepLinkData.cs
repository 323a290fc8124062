namespace Brenvale.Game.Ads;

/// <summary>A link by which the game was opened.</summary>
public sealed record DeepLinkData(DeepLinkNames m_name, string m_sdkData, string m_clientData);
