using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>
/// The player's pointer and keys in this frame. The mouse counts as a finger: touch 0 while its left button is down and in the
/// frame of its release. Its other buttons count as two fingers that move together.
/// </summary>
public sealed class InputState : AppPart
{
    private const float FingerGap = 80;

    // So that half the width of an upright phone turns a model by half a turn, at five degrees a unit.
    private const float AxisUnits = 128;
    private static readonly Vector2 Nowhere = new(-1, -1);
    private readonly List<Touch> touches = new(2);
    private RawInput next = new() { Pointer = Nowhere };
    private RawInput now = new() { Pointer = Nowhere };
    private RawInput before = new() { Pointer = Nowhere };

    public static InputState Current => App.Current.Get<InputState>();

    /// <summary>Where the pointer is, in pixels from the lower left.</summary>
    public Vector2 Pointer => now.Pointer;

    /// <summary>The pointer's movement since the last frame, in pixels.</summary>
    public Vector2 Movement => now.Pointer - before.Pointer;

    /// <summary>The horizontal movement in parts of the window's height, by which models are scaled, too.</summary>
    public float AxisX => Movement.X / Math.Max(App.Screen.Height, 1) * AxisUnits;

    /// <summary>Notches of the wheel in this frame, away from the player is positive.</summary>
    public float Wheel => now.Wheel;

    /// <summary>What was typed in this frame; keys that stand for no character are asked by <see cref="IsKeyDown"/>.</summary>
    public string Typed => now.Typed ?? "";

    public ReadOnlySpan<Touch> Touches => CollectionsMarshal.AsSpan(touches);

    public int TouchCount => touches.Count;

    /// <summary>False makes every other button than the left one count as no finger at all.</summary>
    public bool TakesTwoFingers { get; set; } = true;

    /// <summary>True while a button is down: 0 left, 1 right, 2 middle.</summary>
    public bool IsHeld(int button = 0) => Holds(now, button);

    /// <summary>True in the frame in which a button went down.</summary>
    public bool IsDown(int button = 0) => Holds(now, button) && !Holds(before, button);

    /// <summary>True in the frame in which a button was released.</summary>
    public bool IsUp(int button = 0) => !Holds(now, button) && Holds(before, button);

    public bool IsKeyHeld(Key key) => now.Keys[key];

    /// <summary>True in the frame in which a key went down.</summary>
    public bool IsKeyDown(Key key) => now.Keys[key] && !before.Keys[key];

    /// <summary>Takes what the devices say; a host calls it before every frame.</summary>
    public void Feed(RawInput raw) => next = raw;

    protected override void OnStart() => App.Each(FramePhase.Arrivals, Advance);

    private static bool Holds(in RawInput input, int button) => button switch
    {
        0 => input.LeftButton,
        1 => input.RightButton,
        2 => input.MiddleButton,
        _ => false,
    };

    private void Advance()
    {
        before = now;
        now = next;
        // The first place the pointer is seen at is no movement.
        if (before.Pointer == Nowhere) before.Pointer = now.Pointer;
        next.Wheel = 0;
        next.Typed = null;
        CountTouches();
    }

    private void CountTouches()
    {
        touches.Clear();
        if (IsHeld() || IsUp())
        {
            touches.Add(new Touch(0, Pointer, PhaseOf(0)));
            return;
        }

        var button = IsHeld(1) || IsUp(1) ? 1 : 2;
        if (!TakesTwoFingers || !(IsHeld(button) || IsUp(button))) return;
        var aside = new Vector2(FingerGap / 2, 0);
        touches.Add(new Touch(0, Pointer - aside, PhaseOf(button)));
        touches.Add(new Touch(1, Pointer + aside, PhaseOf(button)));
    }

    private TouchPhase PhaseOf(int button)
    {
        if (IsDown(button)) return TouchPhase.Began;
        if (IsUp(button)) return TouchPhase.Ended;
        return Movement == Vector2.Zero ? TouchPhase.Still : TouchPhase.Moved;
    }
}
