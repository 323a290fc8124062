namespace Brenvale.Game.Activities.Anniversary;

/// <summary>The tabs of the anniversary.</summary>
public enum AnniversaryUIType
{
    Anniversary = 0,
    Gacha = 1,
}
