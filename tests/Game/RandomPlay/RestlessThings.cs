using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>Collects what changes on the screen by itself: while nobody has touched the game for a moment.</summary>
internal sealed class RestlessThings : AppPart
{
    private const int FramesBetweenLooks = 15;

    // The longest answers to a tap, such as a ride to the next floor, take some seconds.
    private const int FramesToCalmDown = 480;
    private InputState input = null!;
    private ScreenView? last;

    /// <summary>A level that finishes itself was started by a touch, so all of its frames count as touched.</summary>
    private int lastTouch;

    /// <summary>Their names, from all games since the process started.</summary>
    public static HashSet<string> Names { get; } = [];

    protected override void OnStart()
    {
        input = App.Get<InputState>();
        App.Each(FramePhase.End, Look);
    }

    private void Look()
    {
        var frame = App.Clock.Frame;
        if (input.IsHeld() || input.IsKeyHeld(Key.Back) || PuzzleManager.Instance is { UsesAutoFinish: true }) lastTouch = frame;
        if (frame % FramesBetweenLooks != 0) return;

        var now = frame - lastTouch > FramesToCalmDown ? new ScreenView(App) : null;
        if (now is not null && last?.HasSamePanelsAs(now) == true) Names.UnionWith(now.ChangesSince(last));
        last = now;
    }
}
