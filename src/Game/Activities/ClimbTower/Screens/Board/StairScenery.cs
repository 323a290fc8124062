using Brenvale.Engine;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Shows how high the player is: it grows dark on the way up, and each reward board has its own vehicle.</summary>
public sealed class StairScenery : Component
{
    public PanelGroup? Evening;
    public PanelGroup? Lanterns;
    public SceneObject? Vehicles;

    internal void Show(StairActivity activity, int stair)
    {
        var height = stair / (float)Math.Max(activity.StairDatas.Count - 1, 1);
        if (Evening != null) Evening.Alpha = height;
        if (Lanterns != null) Lanterns.Alpha = Math.Clamp(height * 2 - 0.6f, 0, 1);
        if (Vehicles == null || activity is not CardTower tower) return;
        var board = tower.GetGridIndexByStairIndex(stair);
        foreach (var (index, vehicle) in Vehicles.Children.Index()) vehicle.SetActive(index + 1 == board);
    }
}
