namespace Brenvale.Game.Pets;

/// <summary>Where the show of a pet was entered from.</summary>
public enum PetFromScene
{
    NONE = -1,
    ArchievementBtn = 0,
    GachaGuide = 1,
    CharactorUpLevel2Guide = 2,
    CharactorUpStarGuide = 3,
    KnowledgeAndRoadGuide = 4,
}
