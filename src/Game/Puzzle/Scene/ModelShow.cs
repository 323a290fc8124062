/*
 * Switches the finished model on and off for PuzzleConfig. The constructor collects cameras,
 * timelines and sounds once and moves the model onto layers that Hide masks out of the cameras and
 * Show lets in again, except for the logo. Show makes the camera objects active, but Play then
 * enables the cameras themselves, while Stop disables them and leaves the view to the main camera.
 * What is added below the root later is missing from the lists; only lights are looked up at each
 * call.
 */
using Brenvale.Engine;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Puzzle;

/// <summary>The finished model's half of a level scene, with its own cameras, timelines, lights and sounds.</summary>
internal sealed class ModelShow
{
    private static readonly int Shown = Layers.Mask("PuzzleShow", "Environment", "ParticleLayer", "CameraBg", "ShowWater");
    private static readonly int Sign = Layers.Mask("Sign");
    private static readonly int Logo = Layers.Mask("Logo");
    private readonly PuzzleConfig scene;
    private readonly SceneObject root;
    private readonly List<Camera> cameras;
    private readonly List<Timeline> timelines;
    private readonly List<AudioSource> sounds;
    private readonly SceneVipEffectController? vip;
    private readonly ModelTaps taps;

    /// <summary>
    /// NamedObjects.Prepare has to run first, since it can add the SceneVipEffectController that is
    /// looked up here.
    /// </summary>
    public ModelShow(PuzzleConfig scene, SceneObject root)
    {
        (this.scene, this.root, vip, taps) = (scene, root, scene.Get<SceneVipEffectController>(), root.Add<ModelTaps>());
        var sign = Layers.Find("Sign");
        // Cameras on the Sign layer stay out of the list, so Show, Hide, Play and Stop leave them
        // alone.
        cameras = root.GetAllBelow<Camera>(true).FindAll(camera => camera.Owner.Layer != sign);
        timelines = root.GetAllBelow<Timeline>(true);
        sounds = root.GetAllBelow<AudioSource>(true);
        foreach (var camera in cameras.Where(camera => camera.Owner != vip.OrNone()?.VipCameraObj))
            camera.Owner.Add<WholeModelView>().Init(scene.PuzzleObj);
        MoveToOwnLayers(root);
    }

    private Camera? MainCamera => scene.CurrentCameraController.OrNone()?.CameraCam.OrNone();

    public static void HideLayers(Camera camera) => camera.Mask &= ~(Shown | Sign | Logo);

    public static void ShowLayers(Camera camera)
    {
        var kit = PlayerDataManager.Instance.CurrentKit;
        var hasRank = RankListManager.Instance.GetCanShowMyRankOnKit(kit) || RankListPuzzleModelManager.Instance.GetCanShowMyRankOnKit(kit);
        // Without a rank the Sign bit stays as it was, which is off after HideLayers.
        camera.Mask = (camera.Mask | Shown | (hasRank ? Sign : 0)) & ~Logo;
    }

    public void Hide()
    {
        if (MainCamera != null) HideLayers(MainCamera);
        foreach (var camera in cameras)
        {
            camera.Owner.SetActive(false);
            HideLayers(camera);
        }

        StopTimelines();
        root.GetAllBelow<Light>(withInactive: true).ForEach(light => light.Owner.SetActive(false));
        SetSounds(false);
        taps.Enabled = false;
    }

    public void Show()
    {
        if (MainCamera != null) ShowLayers(MainCamera);
        foreach (var camera in cameras)
        {
            // The normal and the VIP camera keep their active state here; only their masks change.
            if (vip == null || (camera.Owner != vip.NormalCameraObj && camera.Owner != vip.VipCameraObj)) camera.Owner.SetActive(true);
            ShowLayers(camera);
        }

        // Lights in HideLightListOnStart keep the inactive state that Hide gave them.
        foreach (var light in root.GetAllBelow<Light>(withInactive: true).Except(scene.HideLightListOnStart)) light.Owner.SetActive(true);
        SetSounds(true);
        (taps.MainCamera, taps.Enabled) = (MainCamera, true);
    }

    /// <summary>Switches to the show's own cameras.</summary>
    public void Play()
    {
        foreach (var camera in cameras) camera.Enabled = true;
        StopTimelines();
        foreach (var timeline in timelines) timeline.Play();
    }

    /// <summary>
    /// PuzzleConfig keeps the timelines running for the manual show of one level; otherwise they
    /// stop together with the cameras.
    /// </summary>
    public void Stop(bool keepsTimelines)
    {
        foreach (var camera in cameras) camera.Enabled = false;
        if (!keepsTimelines) StopTimelines();
    }

    public void PlayMainTimeline()
    {
        if (timelines is not [var main, ..]) return;
        main.Owner.SetActive(true);
        main.Play();
    }

    /// <summary>
    /// Show turns the sounds on again, so the silence of PuzzleConfig.CloseAudio lasts only until
    /// then.
    /// </summary>
    public void SetSounds(bool isOn) => sounds.ForEach(sound => sound.Enabled = isOn);

    /// <summary>The cameras of the assembly don't see these layers.</summary>
    private static void MoveToOwnLayers(SceneObject root)
    {
        var (show, logo) = (Layers.Find("PuzzleShow"), Layers.Find("Logo"));
        var (water, shownWater) = (Layers.Find("Water"), Layers.Find("ShowWater"));
        foreach (var item in root.WithDescendants())
        {
            // The name is tested first, because a logo on the default layer would otherwise land
            // on the show layer and be seen.
            if (item.Name is "LOGO" or "LOGO_text") item.Layer = logo;
            else if (item.Layer == Layers.Default) item.Layer = show;
            else if (item.Layer == water) item.Layer = shownWater;
        }
    }

    private void StopTimelines() => timelines.ForEach(timeline => timeline.Stop());
}
