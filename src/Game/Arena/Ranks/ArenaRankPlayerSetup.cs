/*
 * Opens either of two arena panels with data made up here: TryOpen fights a battle, skips seven
 * days and then shows the panel. It answers false for other states.
 */
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>Opens the panels of the arena that need a counted week.</summary>
public sealed class ArenaRankPlayerSetup : IPlayerSetup
{
    /// <summary>
    /// The boxed false is data, telling the list that no guide opened it; null means the state is
    /// not handled here.
    /// </summary>
    private static object? DataOf(GameState state) => state switch
    {
        GameState.ArenaRankLastSeasonListPanel => false,
        GameState.ArenaRankRewardPanel => new ArenaRankRewardPanelData(
            ArenaManager.Id, 1, [new CBagItem { itemId = (int)GoodsType.Diamond, itemNum = 60 }], false, "Marguerite", 6, 0),
        _ => null,
    };

    public bool TryOpen(GameState state)
    {
        if (DataOf(state) is not { } data) return false;

        ArenaBattlePlayerSetup.Fight();
        TimeManager.Skip(new Deadline(TimeManager.Now.AddDays(7)).Left);
        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, data);
        return true;
    }
}
