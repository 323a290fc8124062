using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The buttons under a finished kit, which choose how it is shown: by itself, by the player's hand, or as it was built.</summary>
public sealed class KitShow : LevelScreenPart<kitBattlePanel>
{
    /// <summary>Holds the buttons.</summary>
    public UiRect OnFinishButton = null!;
    public SceneObject FinishShowAuto = null!;
    public SceneObject FinishShowManual = null!;
    public SceneObject finishJoiningTogether = null!;

    public FinishPanelModleState modleState { get; private set; }

    public void Open()
    {
        OnFinishButton.Owner.SetActive(true);
        Get<KitVip>()!.Open();
        Get<KitShare>()!.Open();
        SwitchFinishPanelModleState(FinishPanelModleState.AutoShow);
    }

    public void SwitchFinishPanelModleState(FinishPanelModleState state)
    {
        modleState = state;
        var camera = Puzzle.cameraControl;
        if (camera != null && camera.GetCameraModleState() != state) camera.SwitchFinishPanelModleState(state);
        var isBoard = state == FinishPanelModleState.Operation;
        Screen.FinishHide.Owner.SetActive(isBoard);
        Screen.Header.ShowDescription(!isBoard);
        FinishShowAuto.SetActive(state != FinishPanelModleState.AutoShow);
        FinishShowManual.SetActive(state != FinishPanelModleState.ManualShow);
        finishJoiningTogether.SetActive(!isBoard);
        if (state == FinishPanelModleState.AutoShow) Get<KitVip>()!.ShowVariant(false);
    }
}
