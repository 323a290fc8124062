using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Puzzle;

/// <summary>Opens the device's camera into a material, once the player has allowed it.</summary>
internal sealed class GetMobilePhoneCamera
{
    private CameraRequest? waiting;
    private Routine? opening;
    private Texture? tex;

    public GetMobilePhoneCamera() => SDKManager.OnAndroidCameraPermissionCallBack.Add(OnPermission);

    /// <summary>A request that comes while another one waits is dropped.</summary>
    public void Request(Component? host, Material material, Action<bool> onResult)
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_open_interface, 9, 1);
        if (host == null)
        {
            onResult(false);
            return;
        }

        waiting ??= new CameraRequest(host, material, onResult);
        SDKManager.CheckCameraPermissions();
    }

    /// <summary>Also drops a request that is under way, so that no camera starts behind a closed view.</summary>
    public void Close()
    {
        opening?.Stop();
        tex.OrNone()?.Destroy();
        (waiting, opening, tex) = (null, null, null);
    }

    private void OnPermission(PermissionsState state)
    {
        if (state == PermissionsState.ForTheFirstTime || waiting is not { } request) return;
        waiting = null;
        if (state != PermissionsState.HasAllowed) request.OnResult(false);
        else if (request.Host != null) opening = request.Host.StartRoutine(OpenCamera(request));
    }

    private IEnumerator OpenCamera(CameraRequest request)
    {
        yield return null;
        var camera = App.Current.Get<DesktopCamera>();
        tex = camera.Open();
        if (tex != null)
        {
            request.Material.MainTexture = tex;
            request.Material.Set("_RotatingZ", camera.Rotation);
        }

        request.OnResult(tex != null);
    }

    private sealed record CameraRequest(Component Host, Material Material, Action<bool> OnResult);
}
