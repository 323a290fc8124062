namespace Brenvale.Protocol;

/// <summary>A model of a ranking period, with the player's best score on it.</summary>
public sealed record ChampionshipsModel(int modelId, int score);
