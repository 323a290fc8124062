namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>Asks before ten tickets are spent. Its data is the action that draws, so only the screen that asked does.</summary>
public sealed class DailyGachaConfirmTenTenHunch : DataPanelBase
{
    private Action? draw;

    public override void Init(object? data) => draw = data as Action;

    public override void Reset() => draw = null;

    private void OnClickCheckBox(bool isTicked) => DailyGachaManager.Instance.ShowConfirmDialogBeforeTenHunch = !isTicked;

    private void OnClickYes()
    {
        var confirmed = draw;
        OnClickNo();
        confirmed?.Invoke();
    }

    private void OnClickNo() => UIManager.Instance.HideUI(GameState.DailyGachaConfirmTenTenHunch);
}
