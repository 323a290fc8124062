namespace Brenvale.Game.Network;

/// <summary>Who is logged in: what the game server wants to know with every message.</summary>
public sealed record GameConstData(string userId, string sceneId, string token);
