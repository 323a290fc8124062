namespace Brenvale.Game.Assets;

/// <summary>The handle of a level scene's load. It ends only by failing: a scene that comes up is announced by the scene loader.</summary>
public sealed class BundleOperation
{
    public bool IsDone { get; internal set; }
}
