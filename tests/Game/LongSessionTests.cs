/*
 * Checks that screens the player has left can be garbage collected while the game goes on. Each
 * visit opens a screen, closes it, lets the game settle and hands back just a WeakReference.
 * AssertFreed repeats the visit and expects the earlier screens to be dead after a collection.
 */
using System.Runtime.CompilerServices;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests;

/// <summary>One game that is never restarted must not keep what the player has left behind.</summary>
[FairPlay]
public sealed class LongSessionTests : IDisposable
{
    private const int Visits = 4;
    private readonly TestGame game = new(PlayerStage.Rich);

    public void Dispose() => game.Dispose();

    [Fact]
    public void ClosedPanelsAreFreed()
    {
        GameState[] states =
            [GameState.StorePanel, GameState.Setting, GameState.CharactorsPanel, GameState.GachaPanel, GameState.DailyTaskPanel];
        Assert.All(states, state => AssertFreed(() => VisitPanel(state)));
    }

    [Fact]
    public void LeftPuzzlesAreFreed()
    {
        AssetProvider.Instance.UseSimulatedPath = true;
        AssertFreed(() => VisitPuzzle(PuzzleName.LTB));
        // Dead screens alone would not show that the scene's bundle has been closed as well.
        Assert.False(AssetBundleManager.Instance.IsOpen(BundleNames.Scene(PuzzleName.LTB)));
    }

    /// <summary>The latest visit may still be referenced, as the holder of the focus for instance.</summary>
    private static void AssertFreed(Func<WeakReference> visit)
    {
        // ToList makes the four visits happen here, before the collection; [..^1] then drops the
        // last, so three references are checked.
        var earlier = Enumerable.Range(0, Visits).Select(_ => visit()).ToList()[..^1];
        GC.Collect();
        Assert.DoesNotContain(earlier, screen => screen.IsAlive);
    }

    /// <summary>
    /// Kept out of line so that the local reference to the panel is gone with this method's frame;
    /// inlined into the caller, it could keep the panel alive through GC.Collect.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference VisitPanel(GameState state)
    {
        game.Open(state);
        Settle();
        var panel = UIManager.Instance.GetObjByGameState(state);
        Assert.NotNull(panel);
        UIManager.Instance.HideUI(state);
        Settle();
        return new WeakReference(panel);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference VisitPuzzle(PuzzleName level)
    {
        var screen = new LevelHand(game.App).Start(level, new() { IsReplay = true });
        PuzzleManager.Instance.ExitBattle();
        Settle();
        return new WeakReference(screen);
    }

    /// <summary>
    /// Game time passes between the two waits, so work that starts only after a delay is also
    /// finished before a screen is judged.
    /// </summary>
    private void Settle()
    {
        game.App.RunUntilIdle();
        game.App.Run(2);
        game.App.RunUntilIdle();
    }
}
