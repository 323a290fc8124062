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

    /// <summary>Glass with the second shader has the first in a picture; without both names nothing is exchanged.</summary>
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
        Target.Mask = (targetCamera.Mask | Layers.Mask("PuzzleShow", "Environment", "ParticleLayer", "ShowWater")) & ~Layers.Mask("Logo");
        return Target;
    }

    /// <summary>Captures what the camera sees; false when it is busy or has no camera.</summary>
    /// <param name="CuttingRange">Width, height, first row and row end of the result, in pixels of the screen from below.</param>
    public bool GetPicture(Action<Texture?> OnPictureCallBack, Vector4 CuttingRange, Texture? renderTextureSign = null) =>
        Target != null && Begin(() => Photograph(CuttingRange, renderTextureSign), OnPictureCallBack);

    /// <summary>Captures a material drawn over the whole screen; false when it is busy.</summary>
    public bool GetPicture(Action<Texture?> OnPictureCallBack, Material material) =>
        Begin(() => StampOwn(TextureOperation.Draw(material, Screen.Width, Screen.Height)), OnPictureCallBack);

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

    /// <summary>A stamped copy of a picture.</summary>
    public Texture Stamp(Texture picture, Texture? sign = null) =>
        PictureStamp == null ? picture : PictureStamp.Apply(picture, picture.Width, picture.Height, sign);

    /// <summary>Exchanges the shaders of a model's glass.</summary>
    public void SetGlass(SceneObject model, bool isForPicture)
    {
        if (CameraGlassShader == "" || BackGlassShader == "") return;
        var (from, to) = isForPicture ? (BackGlassShader, CameraGlassShader) : (CameraGlassShader, BackGlassShader);
        foreach (var material in model.GetAllBelow<Renderer>(withInactive: true).SelectMany(renderer => renderer.SharedMaterials))
        {
            if (material.Shader == from) material.Shader = to;
        }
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

    private Texture? Photograph(Vector4 range, Texture? sign)
    {
        if (Target == null) return null;
        var picture = CaptureCamera(Target, new Box2(0, 0, Screen.Width, Screen.Height));
        var isCropped = (int)range.X != picture.Width || (int)range.Y != picture.Height;
        if (isCropped) picture = CullingTexture(picture, range);
        return StampOwn(picture, isCropped ? sign : null);
    }

    private Texture StampOwn(Texture picture, Texture? sign = null)
    {
        var stamped = Stamp(picture, sign);
        if (stamped != picture) picture.Destroy();
        return stamped;
    }
}
