/*
 * Gives a requested kit screen the data it needs and opens it. False means that the state is none
 * of these screens or, for the character dialog, that it didn't open.
 */
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Home;

/// <summary>Opens the kit screens of a prepared player on the first kit.</summary>
public sealed class KitPlayerSetup : IPlayerSetup
{
    public bool TryOpen(GameState state)
    {
        if (state == GameState.ExchangeCharactorPanel)
            return UIManager.Instance.ShowUIWithInputData(state, UIGroup.FIRST, CharacterEnum.YUKATE) != null;
        if (state is not (GameState.KitInfoPanel or GameState.KitUI or GameState.ExchangeKitPanel)) return false;
        var kit = PlayerDataManager.Instance.KitDataDic[Kit.Showa];
        PlayerDataManager.Instance.CurrentKit = Kit.Showa;
        // The exchange dialog finds its kit through the puzzle manager and not through its input,
        // so a level of the kit is set before it opens.
        if (state == GameState.ExchangeKitPanel) PuzzleManager.Instance.SetCurrentPuzzleName((PuzzleName)kit.LevelIdList[0]);
        UIManager.Instance.ShowUIWithInputData(state, UIGroup.FIRST, kit.Classification);
        return true;
    }
}
