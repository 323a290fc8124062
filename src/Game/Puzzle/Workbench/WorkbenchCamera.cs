using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Goes around the model while the player drags beside the tray, and nearer with the wheel.</summary>
public sealed class WorkbenchCamera : Component
{
    private const float DegreesACentimetre = 45;
    private const float SmoothSeconds = 0.09f;
    private const float ZoomPace = 1 / 500f;

    // How long a flung model goes on turning.
    private const float FlingSeconds = 0.3f;
    private Vector3 view;
    private Vector3 speed;
    private Vector3 wanted;
    private float flung;

    /// <summary>What it looks at.</summary>
    public Vector3 Target;

    /// <summary>Where it stands at first: up, around, and how far away.</summary>
    public Vector3 Start = new(20, 0, 10);

    /// <summary>Pitch and distance keep between these.</summary>
    public Vector3 Least = new(5, 0, 5);
    public Vector3 Most = new(60, 0, 12);

    public void Reset() => wanted = Start with { Y = MathF.Round(wanted.Y / 360) * 360 };

    /// <summary>Shows the model from all sides once, and ends in front of it.</summary>
    public void GoAround(float seconds)
    {
        Reset();
        Animate.Float(this, () => wanted.Y, yaw => wanted.Y = yaw, wanted.Y + 360, seconds).Ease(Ease.InOutSine);
    }

    protected override void OnCreated()
    {
        view = wanted = Start;
        Owner.Add<DragRecogniser>();
        Owner.Add<PinchRecogniser>();
        Place();
    }

    protected override void OnLateFrame()
    {
        wanted = Vector3.Clamp(wanted, Least with { Y = wanted.Y }, Most with { Y = wanted.Y });
        view = Smooth.Damp(view, wanted, ref speed, SmoothSeconds, App.Current.Clock.FrameTime);
        Place();
    }

    private void OnDrag(Gesture gesture)
    {
        if (gesture.StartObject?.Rect is not null) return;
        Animate.Kill(this);
        var way = App.Current.Screen.ToCentimetres(1) * DegreesACentimetre * gesture.Movement;
        wanted += new Vector3(-way.Y, way.X, 0);
        if (gesture.Phase != GesturePhase.Ended) flung = way.X / MathF.Max(App.Current.Clock.FrameTime, 0.001f);
        else wanted.Y += Math.Clamp(flung * FlingSeconds, -120, 120);
    }

    private void OnPinch(Gesture gesture) => wanted.Z *= MathF.Exp(-gesture.GapChange * ZoomPace);

    private void Place()
    {
        Owner.LocalAngles = new Vector3(view.X, view.Y, 0);
        Owner.Position = Target - Owner.Forward * view.Z;
    }
}
