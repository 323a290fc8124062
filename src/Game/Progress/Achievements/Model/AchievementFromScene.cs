namespace Brenvale.Game.Progress;

/// <summary>Where the show of a character was entered from.</summary>
public enum AchievementFromScene
{
    NONE = -1,
    ArchievementBtn = 0,
    GachaGuide = 1,
    CharactorUpLevel2Guide = 2,
    CharactorUpStarGuide = 3,
    KnowledgeAndRoadGuide = 4,
}
