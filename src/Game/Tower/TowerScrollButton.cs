using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tower;

/// <summary>Leads back to the floor that is to be built next, and from there to the roof.</summary>
public sealed class TowerScrollButton : Component
{
    private const float ScrollSeconds = 0.5f;

    /// <summary>About a storey: nearer places count as reached.</summary>
    private const float Near = 200;

    private RecyclingList? floors;
    private float nextFloor;

    public SceneObject ScrollBtn = null!;
    public Image Icon = null!;

    /// <param name="list">The storeys, with the roof at the top.</param>
    /// <param name="offset">Where the list shows the next floor.</param>
    public void Init(RecyclingList list, float offset) => (floors, nextFloor) = (list, Math.Clamp(offset, 0, list.MaxOffset));

    protected override void OnFrame()
    {
        if (floors == null) return;

        var way = TargetOf(floors) - floors.Offset;
        ScrollBtn.SetActive(Math.Abs(way) > Near);
        Icon.Owner.LocalAngles = new Vector3(0, 0, way < 0 ? 90 : -90);
    }

    private void OnScroll()
    {
        if (floors != null) floors.ScrollTo(TargetOf(floors), ScrollSeconds);
    }

    private float TargetOf(RecyclingList list) => Math.Abs(list.Offset - nextFloor) < Near ? 0 : nextFloor;
}
