using Brenvale.Game.Ui;

namespace Brenvale.Game.SecondWorld;

/// <summary>Opens the panels of the first seven days that need data.</summary>
public sealed class SevenSignPlayerSetup : IPlayerSetup
{
    public bool TryOpen(GameState state)
    {
        var sign = SevenSignManager.Instance;
        object? data = state switch
        {
            GameState.SevenSignRewardPanel => sign.Boxes[0].RewardLevel,
            GameState.SevenSignGiftBagPanel => sign.Boxes[^1],
            GameState.SevenSignCharPieceReceiveDialog => new SevenSignCharPieceData([sign.NextCharacter(1)!], []),
            _ => null,
        };
        if (data is null) return false;
        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, data);
        return true;
    }
}
