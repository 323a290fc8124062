using Brenvale.Game.Arena;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Home;

/// <summary>The levels that the arena's shop sells.</summary>
internal static class ArenaLevels
{
    private static ArenaManager Arena => ArenaManager.Instance;

    public static int PriceOf(PuzzleName level) => Arena.GetArenaShopPriceNum((int)level, ArenaBuyType.KitLevel, CharacterForm.None);

    /// <summary>The tier that a buyer needs; -1 for a level that the shop lacks.</summary>
    public static int TierOf(PuzzleName level) =>
        Arena.GetArenaShopArenaShop((int)level, ArenaBuyType.KitLevel, CharacterForm.None) is { } row ? Arena.RankFor(row) : -1;

    /// <summary>Whether the arena's shop can be entered; tells the player if not.</summary>
    public static bool RequireShop()
    {
        if (Arena.IsOpen() == ArenaOpenState.OPEN) return true;
        HomeUi.Tell(Arena.GetOpenConditionDesc(ArenaOpenState.NOT_UNLOCKCITY));
        return false;
    }

    public static void Offer(LevelEntry entry)
    {
        if (!RequireShop()) return;

        UIManager.Instance.ShowUIWithInputData(GameState.ArenaBuyKitPanel, UIGroup.SECOND, new UnlockData
        {
            ArenaType = ArenaBuyType.KitLevel,
            Id = (int)entry.Level,
            FirstCondition = TierOf(entry.Level),
            SecondCondition = PriceOf(entry.Level),
        });
    }
}
