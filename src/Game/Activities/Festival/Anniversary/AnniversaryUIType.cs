namespace Brenvale.Game.Activities.Festival;

/// <summary>The tabs of the anniversary.</summary>
public enum AnniversaryUIType
{
    Anniversary = 0,
    Gacha = 1,
}
