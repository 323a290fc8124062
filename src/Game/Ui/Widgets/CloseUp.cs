using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A camera's narrower view while a screen asks for it.</summary>
internal sealed class CloseUp : Component
{
    private CloserInWideWindow? user;
    private float usual;

    /// <summary>Makes the model appear larger by a factor. A screen's new copy may take over before the old one leaves.</summary>
    public void Begin(CloserInWideWindow screen, float growth)
    {
        var camera = Get<Camera>()!;
        if (user == null) usual = camera.FieldOfView;
        user = screen;
        camera.FieldOfView = float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(usual) / 2) / growth)) * 2;
    }

    public void End(CloserInWideWindow screen)
    {
        if (user != screen || Get<Camera>() is not { } camera) return;
        camera.FieldOfView = usual;
        user = null;
    }
}
