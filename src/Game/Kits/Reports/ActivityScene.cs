namespace Brenvale.Game.Kits;

/// <summary>Where the player met an activity, for activity reports.</summary>
public enum ActivityScene
{
    ActivityScene_None = 0,
    ActivityScene_Main = 1,
    ActivityScene_Kit = 2,
    ActivityScene_Detail = 3,
}
