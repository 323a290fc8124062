using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Gives the player what the server has drawn.</summary>
public static class PrizeBooking
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <param name="totals">The counts after the draw, which are in force already.</param>
    public static List<Prize> Book(DrawSetup setup, IEnumerable<HunchItem> items, IEnumerable<CBagItem> totals)
    {
        var prizes = items.Select(item => new Prize(setup, item)).ToList();
        var owned = totals.GroupBy(total => (GoodsType)total.itemId).ToDictionary(kind => kind.Key, kind => kind.First().replaced);
        foreach (var prize in prizes)
        {
            if (prize.IsLevel) BookLevel(prize);
            else if (prize.Character is { } character) BookPiece(prize, character, owned);
        }

        var levels = prizes.Where(prize => prize is { IsLevel: true, IsNew: true }).Select(prize => (int)prize.Level).ToList();
        if (levels.Count > 0) LimitedCollectManager.Instance.SendGetPuzzle(levels);
        return prizes;
    }

    /// <summary>Unlocks the levels that the server has given and the game has not heard of.</summary>
    public static void UnlockMissing(List<int> owned)
    {
        var missing = owned.FindAll(level => !Player.GetIsUnlocked((PuzzleName)level));
        foreach (var level in missing) Player.SetUnlockState((PuzzleName)level, true);
        if (missing.Count > 0) LimitedCollectManager.Instance.SendGetPuzzle(missing);
    }

    public static int UnlockedCount(Kit kit) => Player.GetKitLevelList(kit).Count(level => Player.GetIsUnlocked((PuzzleName)level));

    private static void BookLevel(Prize prize)
    {
        prize.Before = UnlockedCount(prize.Kit);
        Player.SetUnlockState(prize.Level, true);
        if (prize.BecameCrystal) RepeatGuide.Crystal.Arm();
    }

    /// <param name="owned">The counts before this prize, of the kinds that the draw has changed.</param>
    private static void BookPiece(Prize prize, CharacterData character, Dictionary<GoodsType, int> owned)
    {
        prize.Before = owned.TryGetValue(prize.Goods, out var count) ? count : Player.GetGoods(prize.Goods);
        owned[prize.Goods] = prize.Before + prize.Item.typeValue;

        if (character.IsUnlockedByLevel(prize.Form) || prize.Before >= character.GetNeedPieceCount(prize.Form)) RepeatGuide.Piece.Arm();
    }
}
