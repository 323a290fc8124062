using System.Collections;
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Takes pictures of what a camera sees or a material shows, one at a time, and crops and stamps them.</summary>
public sealed class GetCameraPicture : Component
{
    private const float CaptureDepth = -100;

    public Camera? Target;
    public PictureStamp? PictureStamp;

    /// <summary>Materials with the second shader use the first while a picture is taken; no swap when it is empty.</summary>
    public string CameraGlassShader = "", BackGlassShader = "";

    /// <summary>A capture is running; further requests are refused.</summary>
    public bool OnDoing { get; private set; }

    private static Screen Screen => App.Current.Screen;

    /// <summary>Copies another camera's view to the capture camera; see <see cref="CameraPose"/>.</summary>
    /// <param name="fieldOfView">0 takes that of the other camera.</param>
    public Camera? SetTargetCamera(Camera? targetCamera, Vector3 cameraPosition, Quaternion cameraRotation, float fieldOfView)
    {
        if (Target == null || targetCamera == null) return Target;
        Target.Owner.Position = CameraPose.IsOwn(cameraPosition) ? targetCamera.Owner.Position : cameraPosition;
        Target.Owner.Rotation = CameraPose.IsOwn(cameraRotation) ? targetCamera.Owner.Rotation : cameraRotation;
        (Target.Clear, Target.Background) = (targetCamera.Clear, targetCamera.Background);
        (Target.Near, Target.Far) = (targetCamera.Near, targetCamera.Far);
        (Target.IsOrthographic, Target.FieldOfView) = (false, fieldOfView == 0 ? targetCamera.FieldOfView : fieldOfView);
        Target.Depth = CaptureDepth;
        if (targetCamera.Depth == CaptureDepth) targetCamera.Depth++;
        targetCamera.Mask &= ~(1 << Layers.Ui);
        Target.Mask = targetCamera.Mask | Layers.Mask("PuzzleShow", "Environment", "ParticleLayer");
        return Target;
    }

    /// <summary>Captures what the camera sees; false when it is busy or has no camera.</summary>
    /// <param name="CuttingRange">Width, height, first row and row end of the result, in pixels of the screen from below.</param>
    public bool GetPicture(Action<Texture?> OnPictureCallBack, Vector4 CuttingRange, bool addLogo, Texture? renderTextureSign = null) =>
        Target != null && Begin(() => Photograph(CuttingRange, addLogo, renderTextureSign), OnPictureCallBack);

    /// <summary>Captures a material drawn over the whole screen; false when it is busy or there is no material.</summary>
    public bool GetPicture(Action<Texture?> OnPictureCallBack, Material? targetMaterial, bool addLogo, bool ClearMainTexture) =>
        targetMaterial != null && Begin(() => GetModelPictureFromMat(targetMaterial, addLogo, ClearMainTexture), OnPictureCallBack);

    public Texture GetModelPictureFromMat(Material targetMaterial, bool addLogo, bool ClearMainTexture)
    {
        var picture = TextureOperation.Draw(targetMaterial, Screen.Width, Screen.Height);
        if (ClearMainTexture) targetMaterial.MainTexture = null;
        return addLogo ? StampOwn(picture) : picture;
    }

    /// <summary>What a camera sees now, on an opaque background.</summary>
    public static Texture CaptureCamera(Camera camera, Box2 rect)
    {
        var (target, background) = (camera.Target, camera.Background);
        var picture = new RenderTexture((int)rect.Width, (int)rect.Height) { IsSmooth = true };
        (camera.Target, camera.Background) = (picture, background with { A = 1 });
        camera.Draw();
        (camera.Target, camera.Background) = (target, background);
        var pixels = picture.Read();
        picture.Destroy();
        return pixels;
    }

    /// <summary>Cuts a band of rows out of a picture, which is destroyed.</summary>
    public static Texture CullingTexture(Texture texture, Vector4 position)
    {
        var band = TextureOperation.Crop(texture, 0, (int)position.Z, (int)position.X, (int)position.Y);
        texture.Destroy();
        return band;
    }

    public Texture GetSecondWorldTexture(Texture sourceFile, bool addLog) => Stamp(sourceFile, addLog, sourceFile.Width, sourceFile.Height);

    public Texture GetTextureJigsawTexture(Texture sourceFile, bool addLog) => GetSecondWorldTexture(sourceFile, addLog);

    /// <summary>Prepares objects for a picture: no particles, and glass that suits a transparent background.</summary>
    public void ReplaceEditorGlassShader(IEnumerable<SceneObject?>? objects)
    {
        LiveActioncameraController.RemoveCameraParticleEffectsLayer(Target);
        SwapShader(objects, BackGlassShader, CameraGlassShader);
    }

    public void BackEditorGlassShader(IEnumerable<SceneObject?>? objects)
    {
        LiveActioncameraController.AddCameraParticleEffectsLayer(Target);
        SwapShader(objects, CameraGlassShader, BackGlassShader);
    }

    private static void SwapShader(IEnumerable<SceneObject?>? objects, string from, string to)
    {
        if (objects is null || from == "" || to == "") return;
        var renderers = objects.Where(item => item != null).SelectMany(item => item!.GetAllBelow<Renderer>(withInactive: true));
        foreach (var material in renderers.SelectMany(renderer => renderer.SharedMaterials).Where(material => material.Shader == from))
            material.Shader = to;
    }

    /// <summary>Runs on a kept object: the caller must get its answer even if this component goes away meanwhile.</summary>
    private bool Begin(Func<Texture?> take, Action<Texture?> receiver)
    {
        if (OnDoing) return false;
        OnDoing = true;
        MethodInvoker.Instance.StartRoutine(Capture(take, receiver));
        return true;
    }

    private IEnumerator Capture(Func<Texture?> take, Action<Texture?> receiver)
    {
        yield return null;
        yield return Wait.EndOfFrame;
        OnDoing = false;
        receiver(take());
    }

    private Texture? Photograph(Vector4 range, bool addLogo, Texture? sign)
    {
        if (Target == null) return null;
        var picture = CaptureCamera(Target, new Box2(0, 0, Screen.Width, Screen.Height));
        var isCropped = (int)range.X != picture.Width || (int)range.Y != picture.Height;
        if (isCropped) picture = CullingTexture(picture, range);
        return addLogo ? StampOwn(picture, isCropped ? sign : null) : picture;
    }

    private Texture Stamp(Texture picture, bool addLogo, int width, int height) =>
        addLogo && PictureStamp != null ? PictureStamp.Apply(picture, width, height) : picture;

    private Texture StampOwn(Texture picture, Texture? sign = null)
    {
        if (PictureStamp == null) return picture;
        var stamped = PictureStamp.Apply(picture, picture.Width, picture.Height, sign);
        picture.Destroy();
        return stamped;
    }
}
