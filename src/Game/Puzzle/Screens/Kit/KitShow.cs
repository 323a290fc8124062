/*
 * Opening shows the buttons, opens the membership and share parts and starts in AutoShow. Later
 * mode changes go through one method, which keeps the camera, header, buttons and membership look
 * in step. The mode it stores is also read by the board, which can be moved after the finish only
 * in Operation, and by the membership button.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The buttons under a finished kit, which choose how it is shown: by itself, by the player's hand, or as it was built.</summary>
public sealed class KitShow : LevelScreenPart<kitBattlePanel>
{
    /// <summary>Holds the buttons.</summary>
    public UiRect OnFinishButton = null!;
    public SceneObject FinishShowAuto = null!;
    public SceneObject FinishShowManual = null!;
    public SceneObject FinishJoiningTogether = null!;

    public FinishPanelModelState ModelState { get; private set; }

    public void Open()
    {
        OnFinishButton.Owner.SetActive(true);
        // Must come before the switch below: AutoShow calls ShowVariant, which needs the component
        // that this adds.
        Get<KitVip>()!.Open();
        Get<KitShare>()!.Open();
        SwitchFinishPanelModelState(FinishPanelModelState.AutoShow);
    }

    public void SwitchFinishPanelModelState(FinishPanelModelState state)
    {
        ModelState = state;
        var camera = Puzzle.CameraControl;
        if (camera != null && camera.ModelState != state) camera.SwitchFinishPanelModelState(state);
        var isBoard = state == FinishPanelModelState.Operation;
        Screen.FinishHide.Owner.SetActive(isBoard);
        Screen.Header.ShowDescription(!isBoard);
        // Each mode hides its own button: in ManualShow the other two are offered.
        FinishShowAuto.SetActive(state != FinishPanelModelState.AutoShow);
        FinishShowManual.SetActive(state != FinishPanelModelState.ManualShow);
        FinishJoiningTogether.SetActive(!isBoard);
        if (state == FinishPanelModelState.AutoShow) Get<KitVip>()!.ShowVariant(false);
    }
}
