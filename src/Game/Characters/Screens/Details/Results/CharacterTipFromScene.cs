namespace Brenvale.Game.Characters;

/// <summary>The upgrade for which material was missing.</summary>
public enum CharacterTipFromScene
{
    None = 0,
    UpLevel = 1,
    UpStar = 2,
    UpSubStar = 3,
    UpdateKnowledge = 4,
    UpdateStarRoad = 5,
}
