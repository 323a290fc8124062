namespace Brenvale.Game.Player;

/// <summary>One piece of background music.</summary>
public sealed record MusicData(int Id, string MusicPath);
