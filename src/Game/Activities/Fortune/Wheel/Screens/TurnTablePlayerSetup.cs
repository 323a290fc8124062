/*
 * Opens three of the wheel's dialogs with fixed data, without a spin or a trade before them; for
 * other states TryOpen shows nothing and answers false. The rewards dialog gets all current slots
 * and a callback that does nothing.
 */
namespace Brenvale.Game.Activities.Fortune;

/// <summary>Opens the dialogs of the lucky wheel with something to show.</summary>
public sealed class TurnTablePlayerSetup : IPlayerSetup
{
    public void Advance(PlayerStage stage)
    {
    }

    public bool TryOpen(GameState state)
    {
        object? data = state switch
        {
            GameState.TurnTableGetPlayerPanel => TurnTableExchangeType.NormalHead,
            GameState.TurnTableUnlockRewardPanel => TurnTableExchangeType.HeterochromiaCharactor,
            GameState.TurnTableRewardPanel => new TurnTableRewards(TurnTableManager.Instance.Slots, () => { }),
            _ => null,
        };
        if (data is not null) UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, data);
        return data is not null;
    }
}
