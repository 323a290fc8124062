namespace Brenvale.Game.Characters;

/// <summary>The input of the upgrade dialog: what is raised, and how far the player can afford to go.</summary>
public sealed record ResCharactorPanelData(
    CharacterEnum characterEnum, CharactorUpType charactorUpType, int canLevelMax, int canStarLevelMax, int canSubStarLevelMax);
