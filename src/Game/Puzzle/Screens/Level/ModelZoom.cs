using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// The zoomed view of the model: the controls fade away until the player comes back from it, with its button or by moving the free
/// mouse to where the tray was.
/// </summary>
public sealed class ModelZoom : LevelScreenPart<BattlePanel>
{
    public SceneObject AMagnifyingGlass = null!;
    public Button BackModelButton = null!;

    /// <summary>All that fades.</summary>
    public PanelGroup Controls = null!;

    // Only while no button is held: a drag that ends over the tray's place does not ask for the tray.
    private bool wasOverModel;

    public static bool IsOffered => Puzzle.CurrentLevel != PuzzleName.Windmill;

    /// <summary>The camera is zoomed in.</summary>
    public bool OnCameraPinMove { get; private set; }

    protected override void OnStart()
    {
        AMagnifyingGlass.SetActive(IsOffered);
        var camera = Puzzle.CameraControl;
        if (camera != null) this.Listen(camera.ZoomSwitched, OnZoomSwitched);
    }

    protected override void OnFrame()
    {
        if (!OnCameraPinMove) return;
        var (input, wasOver) = (InputState.Current, wasOverModel);
        var isFree = input.TouchCount == 0;
        wasOverModel = isFree && input.Pointer.Y >= Screen.Tray.ItemBK.ScreenArea.Max.Y;
        if (isFree && wasOver && !wasOverModel) HandleBackModelPosition();
    }

    private void HandleAMagnifyingGlassBtn()
    {
        var camera = Puzzle.CameraControl;
        if (camera == null || Screen.Auto.IsAssembling || Screen.Held.IsBusy || ComBosPuzzleManager.Instance.IsGuide) return;
        if (Puzzle.Kind.ShowsNextPiece) camera.MayZoom = true;
        camera.HandleAMagnifyingGlassBtn();
    }

    private void HandleBackModelPosition()
    {
        if (Puzzle.CameraControl != null) Puzzle.CameraControl.LeaveZoom();
    }

    private void OnZoomSwitched(bool isZoomed, float moveTime)
    {
        (OnCameraPinMove, wasOverModel) = (isZoomed, false);
        Screen.Held.Drop(mayPlace: false);
        Controls.Interactable = Controls.BlocksHits = !isZoomed;
        Animate.Kill(Controls);
        Animate.Fade(Controls, isZoomed ? 0 : 1, moveTime);
        BackModelButton.Owner.SetActive(isZoomed);
        Screen.GestureGuide.OnZoom(isZoomed);
        foreach (var strip in Screen.Strips) strip.OnZoom(isZoomed);
    }
}
