using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Builds models of the cities and kits, first new ones, then old ones again, and flies to the next city.</summary>
internal sealed class Building : IHabit
{
    private const int PhotosOfACity = 20, PhotosForCoins = 1;

    private int replays;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void Practise(EconomyGame game)
    {
        for (var built = 0; built < game.Habits.Models; built++)
        {
            game.Note("cities");
            FlyOn(game);
            game.Note("models");
            Build(game, NextNew(game) ?? NextOld(game));
        }
    }

    private static void Build(EconomyGame game, PuzzleName level)
    {
        var (play, isNew) = (PuzzleManager.Instance, !Player.GetFinishStatus(level));
        play.SetCurrentPuzzleName(level);
        play.SetPieces(Player.getLevelDataByID(level)!.Value.pieceNum);
        play.HandleFinishPuzzle();
        game.Asked.Build(isNew ? "new" : "again", (int)level, game.Day);
        if (isNew)
        {
            LevelCoins.Pay(level, play.Reward.Coins, ThinkingCoinsProductScene.Coins_FinishLevelScene, costsAdTicket: false, _ => { });
            game.ModelsBuilt++;
        }

        game.Settle();
    }

    private static void FlyOn(EconomyGame game)
    {
        if (!FirstWorldLocks.CanOpenNext || Player.CurrentTheTicketCount < 1) return;

        var city = (int)FirstWorldLocks.Next;
        if (game.Tell(WORLD2_UNLOCK_NORMAL_CITY, new ReqUnlockSecondCity { type = 1, cityId = city }))
            new PaidCityLoginShare().Receive(new() { paidCityList = [city] });
    }

    private static PuzzleName? NextNew(EconomyGame game)
    {
        game.Savings = 0;
        var open = Player.levelDataDic.Values.Where(level => !level.isFinish && IsForEverybody(level) && !FirstWorldLocks.Holds(level)
            && !SecondWorldManager.Instance.GetIsLevelBelongSecondWorld(level.puzzleEnumName)).ToList();
        foreach (var level in open.OrderBy(level => !Player.GetIsUnLock(level.puzzleEnumName)).ThenBy(level => level.payNum))
        {
            var name = level.puzzleEnumName;
            if (Player.GetIsUnLock(name) || level.playMode == PlayMode.PlayMode_Ad) return name;
            if (PriceOf(level) is var (goods, price) && game.TryPay(goods, price))
            {
                Player.SetUnLockState(name, true);
                return name;
            }

            if (level.playMode == PlayMode.PlayMode_Pay && game.Savings == 0) game.Savings = level.payNum;
        }

        return null;
    }

    /// <summary>The level that puts a whole kit together opens after all others of the kit.</summary>
    private static bool IsForEverybody(LevelData level) => (LevelType)level.Type switch
    {
        LevelType.Default or LevelType.SmallKit or LevelType.ThemeSmall => true,
        LevelType.BigKit => Player.levelDataDic.Values.All(each =>
            each.kitIndex != level.kitIndex || each.isFinish || each.puzzleEnumName == level.puzzleEnumName),
        _ => false,
    };

    private static (GoodsType Goods, int Price)? PriceOf(LevelData level) => level.playMode switch
    {
        PlayMode.PlayMode_Pay => (GoodsType.Coin, level.payNum),
        PlayMode.PlayMode_Diamond => (GoodsType.Diamond, level.payNum),
        _ => null,
    };

    /// <summary>The player has built all that is open, and buys photos for the next city if they are what it lacks.</summary>
    private PuzzleName NextOld(EconomyGame game)
    {
        if (game.Savings == 0 && FirstWorldLocks.CanOpenNext && game.Count(GoodsType.Photo) < PhotosOfACity)
            game.Tell(BUY_SHOP_MESSAGE, new BuyShopReqData { id = PhotosForCoins });
        var finished = Player.levelDataDic.Values.Where(level => level is { isFinish: true, Type: 1 }).ToList();
        return finished[replays++ % finished.Count].puzzleEnumName;
    }
}
