using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The level's scene and camera, and the switches for layers and lights that other scenes use, too.</summary>
public sealed partial class PuzzleManager
{
    private Material? transparentMaterial;

    public void SetPuzzleConfig(PuzzleConfig puzzleConfig)
    {
        PzConfig = puzzleConfig;
        SetCameraControl(puzzleConfig.CurrentCameraController);
    }

    public void SetCameraControl(SLCameraControl? cameraController)
    {
        if (cameraController == null || cameraController == CameraControl) return;
        (CameraControl, CurrentCamera) = (cameraController, cameraController.CameraCam);
        cameraController.Rotated.Add(() => OnRotateFinish.Raise());
        cameraController.OnRotating.Add(() => OnRotating.Raise());
    }

    /// <summary>Places the camera in front of a stage, which gives it its size, too.</summary>
    public void SetCameraValue(Vector3 pos, Vector3 rotate, SceneObject TargetTrans) =>
        CameraControl.OrNone()?.SetCameraValue(pos, rotate, TargetTrans);

    /// <summary>Moves a model to a layer. Logos go to their own; unless all is changed, so does water, and other layers stay.</summary>
    public void ChangerLayer(SceneObject selectTransform, int layer, int logoLayer, int water, int changeToWater, bool changeModifyExisting)
    {
        foreach (var item in selectTransform.WithDescendants())
        {
            if (item.Name is "LOGO" or "LOGO_text") item.Layer = logoLayer;
            else if (changeModifyExisting || item.Layer == Layers.Default) item.Layer = layer;
            else if (item.Layer == water) item.Layer = changeToWater;
        }
    }

    public void CloseShowLight(SceneObject selectTransform) =>
        selectTransform.GetAllBelow<Light>(withInactive: true).ForEach(light => light.Owner.SetActive(false));

    public void ShowLight(SceneObject selectTransform, List<Light> notShowList)
    {
        foreach (var light in selectTransform.GetAllBelow<Light>(withInactive: true).Except(notShowList)) light.Owner.SetActive(true);
    }

    public void SetLightProToOff(SceneObject selectTransform) =>
        selectTransform.GetAllBelow<MeshRenderer>(withInactive: true).ForEach(mesh => mesh.UsesLightProbes = false);

    public Material? GetTransparentMat() => transparentMaterial ??= Resources.Load<Material>("Mat/Transparent");
}
