/*
 * Redirects the level's camera into a texture and joins the model there with the picture of the
 * device's camera in one material, which RawImage shows. Start saves the camera's settings in
 * before, and that field doubles as the sign that the live mode is on; Stop restores them and
 * clears it. Closing, switching, a failed opening and destruction all go through Stop. The shutter
 * photographs the mixed picture while live and otherwise the model alone, and both ways end in
 * OnPicture.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Shows the model alone or in front of the device's camera, with a shutter that saves what is seen.</summary>
public sealed class LiveCameraView : Component
{
    private const string ModelTexture = "_GridTexGrid";

    public RawImage RawImage = null!;
    public SceneObject Lid = null!;
    public Text CameraState = null!;
    public Button Photographic = null!;
    public Tween Flash = null!;

    private readonly Material mix = new("Custom/LiveCamera");
    private (Camera Camera, int Mask, ClearMode Clear, Color Background)? before;
    private RenderTexture? modelTarget;
    private SceneObject? sky;
    private bool isOpening;

    private static PuzzleManager Play => PuzzleManager.Instance;

    private static LiveActioncameraController Pictures => LiveActioncameraController.Instance;

    private bool IsLive => before is not null;

    private IResultScreen Panel => Owner.GetAbove<IResultScreen>(withInactive: true)!;

    public void OpenCameraModel()
    {
        // Closing the view during a flash stops the flash where it is.
        Flash.Owner.Get<PanelGroup>()!.Alpha = 0;
        Panel.ShowCameraView(true);
        Photographic.Interactable = true;
        Start();
    }

    public void CloseCameraShow()
    {
        Stop();
        Panel.ShowCameraView(false);
    }

    public void SwitchCameraShow()
    {
        if (IsLive) Stop();
        else Start();
    }

    /// <summary>The shutter.</summary>
    public void GetRealMobileCameraShow()
    {
        // While the device's camera is still opening there is no answer yet on whether the live
        // picture will come, so the tap is dropped.
        if (isOpening || Play.CurrentCamera == null) return;
        // Stays off until OnPicture turns it on again, so a second tap cannot start another
        // picture meanwhile.
        Photographic.Interactable = false;
        Flash.Restart();
        if (IsLive) Pictures.GetUICameraPicture(mix, OnPicture);
        else PhotographModel(Play.CurrentCamera);
    }

    /// <summary>Stops the device's camera and gives the level's camera its screen back.</summary>
    public void Stop()
    {
        // Without saved settings there is nothing to restore, which makes a second call, or one
        // before Start, do nothing.
        if (before is not var (camera, mask, clear, background)) return;
        camera.Target = null;
        camera.Mask = mask;
        camera.Clear = clear;
        camera.Background = background;
        Pictures.CloseTexture();
        Pictures.SetGlass(isForPicture: false);
        Play.CameraControl.OrNone()?.LeavePhotoMode();
        sky.OrNone()?.SetActive(true);
        // The material lets go of both textures before the model's texture is destroyed, so that
        // it does not keep a destroyed one.
        mix.MainTexture = null;
        mix.Set(ModelTexture, null);
        modelTarget?.Destroy();
        (before, modelTarget, isOpening) = (null, null, false);
        ShowState();
    }

    protected override void OnDestroyed() => Stop();

    /// <summary>
    /// Expects the live mode to be off, because a second run would save the redirected settings as
    /// the ones to restore. Without a camera it changes nothing.
    /// </summary>
    private void Start()
    {
        var camera = Play.CurrentCamera;
        if (camera == null) return;
        before = (camera, camera.Mask, camera.Clear, camera.Background);
        // The model is drawn on a fully transparent ground, so the material can tell it from the
        // empty space around it.
        modelTarget = new RenderTexture(App.Current.Screen.Width, App.Current.Screen.Height) { IsSmooth = true };
        (camera.Target, camera.Clear, camera.Background) = (modelTarget, ClearMode.Color, Color.Clear);
        camera.Mask &= ~Layers.Mask("Logo", "ParticleLayer");
        mix.Set(ModelTexture, modelTarget);
        sky = App.Current.World.Find("sky");
        sky.OrNone()?.SetActive(false);
        Play.CameraControl.OrNone()?.EnterPhotoMode();
        Pictures.SetGlass(isForPicture: true);
        // Set before the request, so that an answer that comes at once is not overwritten.
        isOpening = true;
        ShowState();
        Pictures.OpenPhoneCamera(this, mix, OpenCameraResult);
    }

    private void OpenCameraResult(bool isOpen)
    {
        isOpening = false;
        // ShowState had emptied the texture; by now the material has the one to show.
        RawImage.Texture = mix.MainTexture;
        if (isOpen) return;
        // The view stays open and falls back to the model alone.
        Stop();
        UIManager.Instance.ShowDialog(new(Texts.Get(TextId.CameraUnavailable)));
    }

    private void ShowState()
    {
        RawImage.Owner.SetActive(IsLive);
        (RawImage.Material, RawImage.Texture) = (mix, null);
        Lid.LocalAngles = new Vector3(0, 0, IsLive ? 0 : 180);
        CameraState.Text = Texts.Get(IsLive ? TextId.CameraOn : TextId.CameraOff);
    }

    private void PhotographModel(Camera camera)
    {
        var capturer = camera.Owner.GetOrAdd<GetCameraPicture>();
        capturer.Target = camera;
        Pictures.CopyGetCameraPicture(capturer);
        LiveActioncameraController.RemoveCameraParticleEffectsLayer(camera);
        var screen = App.Current.Screen;
        Pictures.TakeModelPicture(capturer, OnModelPicture, new Vector4(screen.Width, screen.Height, 0, screen.Height));

        void OnModelPicture(Texture? picture)
        {
            // The layer taken away for the picture comes back when the picture arrives, even if it
            // is null.
            LiveActioncameraController.AddCameraParticleEffectsLayer(camera);
            OnPicture(picture);
        }
    }

    private void OnPicture(Texture? picture)
    {
        Photographic.Interactable = true;
        // A view closed in the meantime saves nothing, but the picture is destroyed either way.
        if (Owner.IsActive) Pictures.SaveToPhotoAlbum(picture);
        picture?.Destroy();
    }
}
