namespace Brenvale.Game.Activities.Mystery;

/// <summary>Which tasks the guide to the mysteries explains.</summary>
public enum MysteryGuideType
{
    None = 0,
    level = 1,
    Star = 2,
    All = 3,
}
