/*
 * Values come straight from table cells, and GuideHelper.IsClosed casts them on to
 * GuideOpenCondition, so the numbers of both enums must agree.
 */
namespace Brenvale.Game.Progress;

/// <summary>What makes a guide unnecessary.</summary>
public enum GuideCloseCondition
{
    NoLimited = -1,
    None = 0,
    FirstWorldFinishLevel = 1,
    SecondWorldFinishLevel = 2,
    SpecifyLevel = 3,
    SpecifyCityFinishFreeLevel = 4,
    FinishSomeGuide = 5,
    FinishLevel = 6,
    CharacterLevelValue = 7,
    CharacterStarValue = 8,
    EnterActivity = 11,
    FinishCity = 12,
    Other = 100,
}
