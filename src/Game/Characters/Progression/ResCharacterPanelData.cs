namespace Brenvale.Game.Characters;

/// <summary>The input of the upgrade dialog: what is raised, and how far the player can afford to go.</summary>
public sealed record ResCharacterPanelData(
    CharacterEnum CharacterEnum, CharacterUpType CharacterUpType, int CanLevelMax, int CanStarLevelMax, int CanSubStarLevelMax);
