using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Plays like a player: moves the pointer, presses, drags and types, and lets the application's frames run meanwhile. Things are
/// named as in <see cref="Sight.Find"/>; points are pixels from the lower left.
/// </summary>
/// <param name="app">The application that is played.</param>
/// <param name="send">Delivers the input of a frame, such as through the window system; without it the input goes straight in.</param>
public sealed class Hand(App app, Action<RawInput>? send = null)
{
    private const int TapFrames = 4;
    private RawInput raw = new() { Pointer = new Vector2(-1, -1) };

    public Sight Sight { get; } = new(app);

    public Vector2 Position => raw.Pointer;

    public void Click(string name)
    {
        WaitOutRequests(() => Sight.CanTouch(name));
        Click(Sight.Find(name));
    }

    public void Click(SceneObject item)
    {
        WaitOutRequests(() => Sight.CanTouch(item));
        Click(Sight.PointOf(item));
    }

    /// <summary>Clicks what is there now, for which a player who has just tapped there would pause, too.</summary>
    public void Click(Vector2 point)
    {
        app.RunUntil(() => !app.Get<PointerEvents>().IsPaused(point));
        Press(point);
        Frames(TapFrames - 1);
        Release();
    }

    public void Press(string name) => Press(Sight.PointOf(Sight.Find(name)));

    /// <summary>Puts a button down: 0 is the left one; 1 and 2 count as two fingers.</summary>
    public void Press(Vector2 point, int button = 0)
    {
        MoveTo(point);
        raw.LeftButton = button == 0;
        raw.RightButton = button == 1;
        raw.MiddleButton = button == 2;
        Frames();
    }

    /// <summary>Moves at an even speed; at once when no time is given.</summary>
    public void MoveTo(Vector2 point, float seconds = 0)
    {
        var start = raw.Pointer;
        var steps = Math.Max(1, (int)MathF.Round(seconds / AppSteps.Frame));
        for (var i = 1; i <= steps; i++)
        {
            raw.Pointer = start + (point - start) * i / steps;
            Frames();
        }
    }

    public void MoveBy(Vector2 way, float seconds = 0) => MoveTo(raw.Pointer + way, seconds);

    public void Release()
    {
        raw.LeftButton = raw.RightButton = raw.MiddleButton = false;
        Frames();
    }

    public void Drag(Vector2 from, Vector2 to, float seconds, int button = 0)
    {
        Press(from, button);
        MoveTo(to, seconds);
        Release();
    }

    /// <summary>Drags a thing onto another one.</summary>
    public void Drag(string from, string to, float seconds) =>
        Drag(Sight.PointOf(Sight.Find(from)), Sight.PointOf(Sight.Find(to)), seconds);

    /// <summary>Drags an object by an offset in pixels.</summary>
    public void Drag(string from, Vector2 way, float seconds)
    {
        var point = Sight.PointOf(Sight.Find(from));
        Drag(point, point + way, seconds);
    }

    /// <summary>Turns the wheel by one notch a frame; away from the player is positive.</summary>
    /// <param name="notches">How far.</param>
    /// <param name="parts">In how many parts each notch comes: several from a trackpad.</param>
    public void Wheel(int notches, int parts = 1)
    {
        for (var i = Math.Abs(notches) * parts; i > 0; i--)
        {
            raw.Wheel = Math.Sign(notches) / (float)parts;
            Frames();
        }
    }

    public void Wheel(string over, int notches, int parts = 1)
    {
        MoveTo(Sight.PointOf(Sight.Find(over)));
        Wheel(notches, parts);
    }

    public void Type(string text)
    {
        raw.Typed = text;
        Frames();
    }

    /// <summary>Presses keys together and lets them go again.</summary>
    public void Key(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys) raw.Keys = raw.Keys.With(key);
        Frames();
        raw.Keys = default;
        Frames();
    }

    private void Frames(int count = 1)
    {
        if (send is null) app.Get<InputState>().Feed(raw);
        else send(raw);
        (raw.Wheel, raw.Typed) = (0, null);
        app.Frames(count);
    }

    /// <summary>A game may block touches while it waits for its server.</summary>
    private void WaitOutRequests(Func<bool> canTouch) => app.RunUntil(() => !app.Get<Web>().IsBusy || canTouch());
}
