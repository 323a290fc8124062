using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Tells the camera which band of the window the header and the tray leave to the model, whatever the window's size.</summary>
public sealed class ModelViewport : LevelScreenPart<LevelScreen>
{
    private (float Bottom, float Top) told;

    protected override void OnLateFrame()
    {
        var camera = Puzzle.CameraControl;
        if (camera == null || !Screen.FinishHide.Owner.IsActive) return;
        var band = (Bottom: Screen.FinishHide.ScreenArea.Max.Y, Top: Screen.Header.Rect!.ScreenArea.Min.Y);
        if (band == told) return;
        told = band;
        var height = App.Current.Screen.Height;
        camera.LowestZoomStart = Screen.Tray.ItemBK.ScreenArea.Max.Y;
        camera.SetFreeBand(band.Bottom / height, band.Top / height);
    }
}
