using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Switches background and objects between the assembly and the finished model.</summary>
internal sealed class FinishLook(SLCameraControl camera)
{
    public static readonly Color AssemblyColor = new(1, 250 / 255f, 245 / 255f);
    private const float TallestBelowBanner = 1.9f;
    private const float LiftPerHeight = 0.46f;

    /// <summary>How far the camera must rise so that a tall model stays below the result page's banner.</summary>
    public float BannerClearance =>
        camera.PuzzleObj == null ? 0 : Math.Max(ModelBounds.Of(camera.PuzzleObj).Max.Y - TallestBelowBanner, 0) * LiftPerHeight;

    public void Show(bool isFinished)
    {
        if (camera.CameraCam != null) camera.CameraCam.Background = isFinished ? camera.PuzzleFinishColor : AssemblyColor;
        camera.PuzzleObj.OrNone()?.SetActive(!isFinished);
        camera.PuzzleFinishObj.OrNone()?.SetActive(isFinished);
    }
}
