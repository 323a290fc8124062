using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Gives the player what the server has drawn.</summary>
public static class PrizeBooking
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <param name="totals">The server's counts after the draw; they override the local ones.</param>
    public static List<Prize> Book(DrawSetup setup, IEnumerable<HunchItem> items, IEnumerable<CBagItem> totals)
    {
        var prizes = items.Select(item => new Prize(setup, item)).ToList();
        foreach (var prize in prizes)
        {
            if (prize.IsLevel) BookLevel(prize);
            else if (prize.Character is { } character) BookPiece(prize, character);
        }

        DrawGoods.Adopt(totals, goods => goods == GoodsType.Tip ? setup.TipsScene : 0);
        var levels = prizes.Where(prize => prize is { IsLevel: true, IsNew: true }).Select(prize => (int)prize.Level).ToList();
        if (levels.Count > 0) LimitedCollectManager.Instance.SendGetPuzzle(levels);
        return prizes;
    }

    /// <summary>Unlocks the levels that the server has given and the game has not heard of.</summary>
    public static void UnlockMissing(List<int> owned)
    {
        var missing = owned.FindAll(level => !Player.GetIsUnLock((PuzzleName)level));
        foreach (var level in missing) Player.SetUnLockState((PuzzleName)level, true);
        if (missing.Count > 0) LimitedCollectManager.Instance.SendGetPuzzle(missing);
    }

    public static int UnlockedCount(Kit kit) => Player.GetKitLevelList(kit).Count(level => Player.GetIsUnLock((PuzzleName)level));

    private static void BookLevel(Prize prize)
    {
        prize.Before = UnlockedCount(prize.Kit);
        Player.SetUnLockState(prize.Level, true);
        if (prize.BecameCrystal) RepeatGuide.Crystal.Arm();
    }

    private static void BookPiece(Prize prize, CharactorData character)
    {
        var isSurplus = character.isLevelCharactor
            ? character.IsUnLockedByLevel(prize.Form) || character.GetHadPieceCount(prize.Form) >= character.GetNeedPieceCount(prize.Form)
            : character.IsUnLocked() || character.IsCanUnLock();
        if (isSurplus) RepeatGuide.Piece.Arm();

        prize.Before = Player.GetGoods(prize.Goods);
        Player.SetGoods(prize.Goods, prize.Before + prize.Item.typeValue);
    }
}
