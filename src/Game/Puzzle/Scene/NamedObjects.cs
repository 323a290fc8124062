namespace Brenvale.Game.Puzzle;

/// <summary>
/// Gives objects of a finished model's show the behaviour that their names ask for. The recipe of the level names them as the holders
/// of its decorations.
/// </summary>
internal static class NamedObjects
{
    public static void Prepare(PuzzleConfig scene)
    {
        var show = scene.PuzzleEffectObj;
        foreach (var item in show.WithDescendants().ToArray())
        {
            if (item.Name == SceneVipEffectController.DoorName) scene.Owner.Add<SceneVipEffectController>().Init(item, show);
            else if (HideOrShowCameraStateController.CharacterOf(item.Name) != default) item.Add<HideOrShowCameraStateController>();
        }
    }
}
