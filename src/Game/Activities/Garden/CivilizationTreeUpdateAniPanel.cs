/*
 * Plays the reward sound, waits for the celebration to end, then replaces itself with the exchange
 * panel and hands on the data from Init.
 */
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>Celebrates the move to the greenhouse, then tells what became of the flowers.</summary>
public sealed class CivilizationTreeUpdateAniPanel : DataPanelBase
{
    private const float Seconds = 3.2f;

    private TreeUpdateData? moved;

    /// <summary>
    /// Data of another type becomes null, and the exchange panel is then opened with null.
    /// </summary>
    public override void Init(object? data) => moved = data as TreeUpdateData;

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        HomeUi.PlaySound("reward");
        CallLater(Finish, Seconds);
    }

    private void Finish()
    {
        UIManager.Instance.HideUI(GameState.CivilizationTreeUpdateAniPanel);
        UIManager.Instance.ShowUIWithInputData(GameState.CivilizationTreeExchangePanel, UIGroup.SECOND, moved);
    }
}
