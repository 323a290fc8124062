using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>Tells of each camera that draws a picture of its own instead of the window.</summary>
internal sealed class PhotoWatcher : Component
{
    public Action<Camera>? Taken { get; set; }

    protected override void OnBeforeDrawn(Camera camera)
    {
        if (camera.Target != null) Taken?.Invoke(camera);
    }
}
