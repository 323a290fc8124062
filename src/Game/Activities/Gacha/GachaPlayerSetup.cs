using Brenvale.Game.Characters;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>Opens the gacha's dialogs with something to show.</summary>
public sealed class GachaPlayerSetup : IPlayerSetup
{
    public bool TryOpen(GameState state)
    {
        if (state != GameState.FortuneGetPlayerPanel) return false;

        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, new object[] { (int)CharacterEnum.ALICE, CharactorLevel.First });
        return true;
    }
}
