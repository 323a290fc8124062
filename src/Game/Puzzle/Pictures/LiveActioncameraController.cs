using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>What screens use to take pictures of models, to save and share them, and to open the device's camera.</summary>
public sealed class LiveActioncameraController : InnerSingleton<LiveActioncameraController>
{
    private const string GetPictureCameraPath = "prefab/Camera/MixCamera";
    private const string GetMixShareTheTree = "prefab/Camera/MixTheTree";

    private readonly PictureSharing sharing = new();
    private readonly GetMobilePhoneCamera getMobilePhone = new();
    private GetCameraPicture? getCameraPicture;
    private MixShareTheTree? mixShareTheTree;

    /// <summary>Raised after a share with its success and the screen that shared.</summary>
    public static Signal<bool, GameState> OnShareCallBack => Instance.sharing.Shared;

    /// <summary>Raised when the player closes the dialog that tells the result of a share.</summary>
    public static Signal<bool, GameState> OnShareClickOkCallBack => Instance.sharing.ShareConfirmed;

    /// <summary>Raised after a save to the album with its success.</summary>
    public static Signal<bool> OnSaveToPhotoCallBack => Instance.sharing.Saved;

    public static void RemoveCameraParticleEffectsLayer(Camera? camera)
    {
        if (camera != null) camera.Mask &= ~Layers.Mask("ParticleLayer");
    }

    public static void AddCameraParticleEffectsLayer(Camera? camera)
    {
        if (camera != null) camera.Mask |= Layers.Mask("ParticleLayer");
    }

    /// <summary>The shared capture rig; its camera draws only for a picture.</summary>
    public GetCameraPicture GetPictureFunction() => Kept(ref getCameraPicture, GetPictureCameraPath);

    public MixShareTheTree GetShareTheTree() => Kept(ref mixShareTheTree, GetMixShareTheTree);

    /// <summary>Aims the rig; see <see cref="CameraPose"/>.</summary>
    public void Init(Camera? targetCamera, Vector3 cameraPosition, Quaternion cameraRotation, float fieldOfView) =>
        GetPictureFunction().SetTargetCamera(targetCamera, cameraPosition, cameraRotation, fieldOfView);

    /// <summary>Lets a screen's own capture component stamp as the rig does.</summary>
    public void CopyGetCameraPicture(GetCameraPicture targetScript) => targetScript.PictureStamp = GetPictureFunction().PictureStamp;

    /// <summary>Gives the glass of the finished model its shader for pictures, or its own again.</summary>
    public void SetGlass(bool isForPicture)
    {
        var model = PuzzleManager.Instance.Scene.OrNone()?.PuzzleEffectObj.OrNone();
        if (model != null) GetPictureFunction().SetGlass(model, isForPicture);
    }

    /// <summary>A stamped picture through the rig, as it was aimed. A busy rig answers at once with none.</summary>
    public void TakeModelPicture(Action<Texture?> OnPictureCallBack, Vector4 CuttingRange, Texture? renderTextureSign = null)
    {
        var rig = GetPictureFunction();
        Capture(rig, OnPictureCallBack, done => rig.GetPicture(done, CuttingRange, renderTextureSign));
    }

    /// <summary>The same through the capture component of another camera.</summary>
    public void TakeModelPicture(GetCameraPicture getCameraPictureThis, Action<Texture?> OnPictureCallBack, Vector4 CuttingRange) =>
        Capture(getCameraPictureThis, OnPictureCallBack, done => getCameraPictureThis.GetPicture(done, CuttingRange));

    /// <summary>A stamped picture of a material that covers the screen.</summary>
    public void GetUICameraPicture(Material targetMaterial, Action<Texture?> OnPictureCallBack)
    {
        var rig = GetPictureFunction();
        Capture(rig, OnPictureCallBack, done => rig.GetPicture(done, targetMaterial), isOfModel: false);
    }

    public void SaveToPhotoAlbum(Texture? texture) => sharing.SaveToAlbum(texture);

    public void ShareTexture(Texture? texture, GameState enterEnterOnShare) => sharing.Share(texture, enterEnterOnShare);

    public void ShareTextureAllTree() => ShareTexture(GetShareTheTree().MixAllTreeByTexture(), GameState.NONE);

    public void ShareTextureTheTree(int width, int height, int levelId, int selectItem) =>
        ShareTexture(GetShareTheTree().SetCouplets(width, height, levelId, selectItem), GameState.NONE);

    /// <summary>Asks for the permission, then makes the device's camera the main texture of a material.</summary>
    public void OpenPhoneCamera(Component? hostComponent, Material modeTexture, Action<bool> OpenCameraResult) =>
        getMobilePhone.Request(hostComponent, modeTexture, OpenCameraResult);

    public void CloseTexture() => getMobilePhone.Close();

    private static T Kept<T>(ref T? part, string template) where T : Component
    {
        if (part != null) return part;
        var made = Resources.Load<SceneObject>(template)!.Copy();
        made.IsKept = true;
        return part = made.Get<T>()!;
    }

    /// <summary>The rig's camera sees no particles meanwhile. A refused request leaves the running capture alone.</summary>
    /// <param name="isOfModel">False for the live view, which sets the model's glass itself for as long as it is open.</param>
    private void Capture(GetCameraPicture capturer, Action<Texture?> receiver, Func<Action<Texture?>, bool> start, bool isOfModel = true)
    {
        if (capturer.OnDoing)
        {
            receiver(null);
            return;
        }

        var lens = GetPictureFunction().Target;
        RemoveCameraParticleEffectsLayer(lens);
        if (isOfModel) SetGlass(isForPicture: true);
        if (!start(Done)) Done(null);

        void Done(Texture? picture)
        {
            AddCameraParticleEffectsLayer(lens);
            if (isOfModel) SetGlass(isForPicture: false);
            receiver(picture);
        }
    }
}
