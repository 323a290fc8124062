using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The workshop behind the assembly view. The room follows the camera, so that the model seems to turn on its turntable.</summary>
public sealed class Workbench : Component
{
    // The orthographic size that the room is modelled for.
    private const float RoomViewSize = 2.5f;
    private const float WallGap = 0.75f;
    private const float TurntableMargin = 0.1f;
    private const float TurntableHeight = 0.085f;
    private SceneObject? measured;
    private float radius;

    public SceneObject Scenery = null!;
    public SceneObject Room = null!;
    public SceneObject Turntable = null!;

    private static PuzzleManager Play => PuzzleManager.Instance;

    protected override void OnCreated()
    {
        Resources.Load<SceneObject>("prefab/Puzzle/Rooms/" + RoomOf(CityOf(Play.CurrentLevel))).OrNone()?.Copy(Room);
        foreach (var mesh in Room.GetAllBelow<MeshRenderer>(withInactive: true)) mesh.CastsShadows = false;
    }

    protected override void OnLateFrame()
    {
        if (Play.CameraControl.OrNone() is not { } control || control.CameraCam.OrNone() is not { } camera) return;
        var isShown = camera.IsOrthographic && control.AroundTarget != null && control.AroundTarget.IsActive;
        if (isShown != Scenery.ActiveSelf) Switch(isShown, camera);
        if (!isShown) return;

        Measure(control.IsBigKit ? control.PuzzleObj! : control.AroundTarget!);
        var (scale, back) = (control.Zoom.NormalSize / RoomViewSize, Vector3.Normalize(camera.Owner.Forward with { Y = 0 }));
        Room.LocalPosition = back * (radius + WallGap * scale) - Vector3.UnitY * TurntableHeight;
        Room.LocalAngles = new Vector3(0, float.RadiansToDegrees(MathF.Atan2(back.X, back.Z)), 0);
        Room.LocalScale = new Vector3(scale);
    }

    private static string RoomOf(City city) => city is City.Kyoto or City.Jeju ? $"{city}" : "Workshop";

    /// <summary>A kit is at home in the city that has models of it.</summary>
    private static City CityOf(PuzzleName level)
    {
        var player = PlayerDataManager.Instance;
        var kit = player.GetKitDataByPuzzleName(level)?.LevelIdList.Select(id => (PuzzleName)id) ?? [];
        return kit.Prepend(level).Select(player.GetPuzzleCityByLevelName).FirstOrDefault(city => city != City.None);
    }

    // Once and not in every frame, because the result's live camera view then clears in its own way.
    private void Switch(bool isShown, Camera camera)
    {
        Scenery.SetActive(isShown);
        camera.Clear = isShown ? ClearMode.Color : ClearMode.Table;
    }

    private void Measure(SceneObject model)
    {
        if (model == measured) return;
        (measured, radius) = (model, ModelBounds.RadiusOf(model) + TurntableMargin);
        Scenery.Position = Vector3.UnitY * ModelBounds.Of(model).Min.Y;
        Turntable.LocalScale = new Vector3(radius, 1, radius);
        if (Room.GetBelow<InteractiveHandler>() is { } toys) toys.Foreground = model;
    }
}
