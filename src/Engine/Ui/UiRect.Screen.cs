using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Where a rectangle is seen. Screen points are pixels from the lower left.</summary>
public sealed partial class UiRect
{
    /// <summary>The canvas that draws this rectangle.</summary>
    public Canvas? Canvas => Owner.GetAbove<Canvas>(withInactive: true);

    /// <summary>The upright part of the screen, in pixels, that the rectangle covers.</summary>
    public Box2 ScreenArea => Canvas?.Camera is { } camera ? new ScreenMap(camera).AreaOf(Owner.ToWorld, Area) : default;

    /// <summary>The point of this rectangle's own space that is seen at a screen point; false when it can't be seen there.</summary>
    public bool TryScreenToLocal(Vector2 screen, out Vector2 local)
    {
        local = Vector2.Zero;
        return Canvas?.Camera is { } camera && SightLine.TryMeet(camera.ScreenRay(screen), Owner.ToWorld, out local);
    }

    public Vector2 LocalToScreen(Vector2 local)
    {
        if (Canvas?.Camera is not { } camera) return Vector2.Zero;
        var seen = camera.WorldToScreen(Owner.PointToWorld(new Vector3(local, 0)));
        return new Vector2(seen.X, seen.Y);
    }
}
