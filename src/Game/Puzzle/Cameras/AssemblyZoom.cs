using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The zoomed view of the orthographic assembly camera: going in, scaling, moving and coming back.</summary>
internal sealed class AssemblyZoom(OrbitCamera camera)
{
    private const float SwitchSeconds = 0.3f;
    private const float SmoothSeconds = 0.2f;

    // The view is drawn towards where the fingers would be after this time.
    private const float LeadSeconds = 0.1f;
    private const float SizePerPinch = 0.1f;

    // Going in magnifies at once, so that a single notch of the wheel or the magnifier button shows what it does.
    private const float FirstStep = 0.75f;
    private const int Buttons = 3;

    // A little above the middle of the window, so that the button that leads back does not hide the model's foot.
    private static readonly Vector2 ModelPlace = new(0.5f, 0.55f);
    private readonly bool[] heldAtStart = new bool[Buttons];
    private Phase phase;
    private float size;
    private float sizeSpeed;
    private float smallest;
    private Vector3 centre;
    private Vector3? goal;
    private Vector3 speed;
    private bool isReturnWanted;

    private enum Phase
    {
        Normal,
        GoingIn,
        Zoomed,
        Returning,
    }

    /// <summary>The orthographic size of the view that is not zoomed.</summary>
    public float NormalSize { get; set; }

    public bool IsZoomed => phase == Phase.Zoomed;

    public bool IsNormal => phase == Phase.Normal;

    /// <summary>No switch is running, and no finger that began one is still down.</summary>
    public bool IsSettled => phase is Phase.Normal or Phase.Zoomed && !heldAtStart.Contains(true);

    private Camera View => camera.CameraCam!;

    public void ZoomIn(float smallestSize)
    {
        if (phase != Phase.Normal || camera.IsTurning() || camera.AroundTarget == null) return;
        for (var button = 0; button < Buttons; button++) heldAtStart[button] = InputState.Current.IsHeld(button);
        (phase, smallest, goal) = (Phase.GoingIn, Math.Min(smallestSize, NormalSize), null);
        size = Math.Max(NormalSize * FirstStep, smallest);
        centre = ModelBounds.Of(camera.AroundTarget).Centre;
        camera.ZoomSwitched.Raise(true, SwitchSeconds);
        Glide(camera.GetCameraPosition(centre, ModelPlace), size, () => phase = Phase.Zoomed);
    }

    /// <summary>Scales the zoomed view; closing the fingers further at its normal size leaves it.</summary>
    public void Scale(float pinch)
    {
        if (!IsZoomed) return;
        if (pinch < 0 && size >= NormalSize) Return();
        else size = Math.Clamp(size - pinch * SizePerPinch, smallest, NormalSize);
    }

    /// <summary>Moves the zoomed view by pixels; the model's middle stays on the screen.</summary>
    public void Move(Vector2 pixels)
    {
        if (camera.IsTurning()) return;
        var seen = View.WorldToScreen(centre);
        var lead = pixels * (LeadSeconds / App.Current.Clock.UnscaledFrameTime);
        var wanted = View.ScreenToViewport(seen + new Vector3(lead, 0));
        goal = camera.GetCameraPosition(centre, Vector2.Clamp(new Vector2(wanted.X, wanted.Y), Vector2.Zero, Vector2.One));
    }

    /// <summary>Goes back to the normal view, after the quarter turn if one runs.</summary>
    public void Return()
    {
        isReturnWanted = true;
        if (!camera.IsTurning()) ReturnIfWanted();
    }

    public void ReturnIfWanted()
    {
        if (!isReturnWanted) return;
        isReturnWanted = false;
        if (phase is Phase.Normal or Phase.Returning) return;
        phase = Phase.Returning;
        Glide(camera.RestPose.Position, NormalSize, Cancel);
    }

    /// <summary>Leaves the zoomed view without moving the camera.</summary>
    public void Cancel()
    {
        isReturnWanted = false;
        if (phase == Phase.Normal) return;
        Animate.Kill(View);
        phase = Phase.Normal;
        camera.ZoomSwitched.Raise(false, SwitchSeconds);
    }

    public void Step(float seconds)
    {
        // Polls the buttons, since a release is missed while the window has no focus.
        for (var button = 0; button < Buttons; button++) heldAtStart[button] &= InputState.Current.IsHeld(button);
        if (!IsZoomed) return;
        View.OrthographicSize = Smooth.Damp(View.OrthographicSize, size, ref sizeSpeed, SmoothSeconds, seconds);
        if (camera.IsTurning()) goal = null;
        if (goal is { } place) camera.Owner.Position = Smooth.Damp(camera.Owner.Position, place, ref speed, SmoothSeconds, seconds);
    }

    private void Glide(Vector3 position, float toSize, Action done)
    {
        Animate.Kill(View);
        (sizeSpeed, speed) = (0, default);
        Animate.Vector(View, () => camera.Owner.Position, value => camera.Owner.Position = value, position, SwitchSeconds);
        Animate.Float(View, () => View.OrthographicSize, value => View.OrthographicSize = value, toSize, SwitchSeconds).OnDone(done);
    }
}
