namespace Brenvale.Game.SecondWorld;

/// <summary>Spares prepared players the characters' dialog after the first seven days, and opens the panels that need data.</summary>
public sealed class SevenSignPlayerSetup : IPlayerSetup
{
    public void Advance(PlayerStage stage) => SevenSignManager.SkipCharacterOffer();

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
