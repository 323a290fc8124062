namespace Brenvale.Protocol;

/// <summary>A model of the championships on which a pack may open something.</summary>
/// <param name="type">1 when the player owns it.</param>
public sealed record ChampionshipsUnlockModel(int modelId, int type);
