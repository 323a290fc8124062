using Brenvale.Engine;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Leads to the wheel when the tower has nothing left to give.</summary>
public sealed class FortuneGuideToTurntablePanel : Component
{
    public Text Context = null!;

    protected override void OnStart() => Context.Text = FortuneTexts.OnlyWheelLeft;

    private void OnCloseBtnClick() => UIManager.Instance.HideUI(GameState.FortuneGuideToTurntablePanel);

    private void OnGotoTurnTablePanelBtnClick()
    {
        OnCloseBtnClick();
        UIManager.Instance.ShowUI(GameState.TurnTablePanel, UIGroup.SECOND);
    }
}
