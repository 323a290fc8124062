namespace Brenvale.Game.Activities.Festival;

/// <summary>The tabs of the festival.</summary>
public enum FestivalUIType
{
    Festival = 0,
    Gacha = 1,
    Rebate = 2,
}
