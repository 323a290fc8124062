namespace Brenvale.Game.Store;

/// <summary>What the sample <see cref="Login"/> has learnt of the player.</summary>
public sealed record ClientData(string m_deviceId, string m_secenid, string m_playerid, string m_token);
