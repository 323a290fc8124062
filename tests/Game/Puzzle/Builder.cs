/*
 * Runs a test game and offers short ways to open, build and leave a level. Open comes first: the
 * static members read the level that PuzzleManager currently plays and need its scene or screen.
 * Place and PlaceAll then fill slots directly, and Leave waits until another screen is up.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle;

/// <summary>A player past all guides who opens levels and builds them.</summary>
internal sealed class Builder(PlayerStage stage = PlayerStage.Rich) : IDisposable
{
    public TestGame Game { get; } = new(stage);

    public App App => Game.App;

    public Hand Hand => Game.Hand;

    public static PuzzleManager Play => PuzzleManager.Instance;

    public static LevelScreen Panel => UIManager.Instance.GetObjByGameState(Play.ScreenState)!.Get<LevelScreen>()!;

    public static IEnumerable<AssemblyController> Slots => Play.Scene!.Slots;

    /// <summary>
    /// Sorted by name, so the order of placing doesn't matter to a comparison.
    /// </summary>
    public static string[] Placed => [.. Slots.Where(slot => slot.IsFilled).Select(slot => slot.Name).Order()];

    public void Dispose() => Game.Dispose();

    /// <summary>Starts a level, and waits until it can be played or shows its finished model.</summary>
    public void Open(PuzzleName level, bool isFinishedBefore = false, PlayOptions? options = null)
    {
        AssetProvider.Instance.UseSimulatedPath = true;
        // Written before the start, so a finish that the player already had doesn't carry over
        // unless asked for.
        PlayerDataManager.Instance.SetFinishStatus(level, isFinishedBefore);
        Play.StartPuzzle(level, options);
        App.RunUntil(() => UIManager.Instance.IsOpenPanel(Play.ScreenState));
        App.Run(0.6f);
    }

    public void Leave()
    {
        Play.ExitBattle();
        App.RunUntil(() => UIManager.Instance.CurrentScreen != GameState.NONE);
        App.Frames(2);
    }

    /// <summary>Places pieces without the hand, from whatever side.</summary>
    public void Place(params IEnumerable<string> names)
    {
        foreach (var name in names)
        {
            var slot = Play.Scene!.FindSlot(name)!;
            Play.Placing.Select(slot.Owner, slot.Owner.Position);
            Panel.Place(Panel.Tray.PieceOf(name)!, 0);
            App.Frames();
        }
    }

    /// <summary>
    /// ToList fixes the names first; otherwise the filter would be read while placing changes
    /// IsFilled.
    /// </summary>
    public void PlaceAll() => Place(Slots.Where(slot => !slot.IsFilled).Select(slot => slot.Name).ToList());

    /// <summary>The box in which a piece is seen on the screen, in pixels.</summary>
    public static Box2 SeenArea(SceneObject piece)
    {
        var mesh = piece.Get<MeshRenderer>()!.Mesh!;
        var (min, max, camera) = (new Vector2(float.MaxValue), new Vector2(float.MinValue), Play.CurrentCamera!);
        var vertices = mesh.Vertices;
        // Large meshes are sampled: 5000 vertices give a step of 3 and 1667 points. The box can
        // thus be slightly too small.
        for (var i = 0; i < vertices.Length; i += 1 + vertices.Length / 2000)
        {
            var point = camera.WorldToScreen(piece.PointToWorld(vertices[i].Position)).AsVector2();
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        }

        return new Box2(min, max - min);
    }
}
