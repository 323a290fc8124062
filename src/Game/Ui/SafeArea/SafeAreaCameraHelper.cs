using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Lets a camera see more on screens with a notch.</summary>
public sealed class SafeAreaCameraHelper : Component
{
    public float fieldOfView = 90;

    protected override void OnCreated()
    {
        if (Get<Camera>() is { } camera && SafeAreaController.Instance.IsPhoneWithEars()) camera.FieldOfView = fieldOfView;
        else Destroy();
    }
}
