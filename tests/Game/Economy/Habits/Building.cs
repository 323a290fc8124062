/*
 * Spends the day's building turns, one model each. Every turn first tries to unlock the next city,
 * then looks for a new model that is open and affordable, and falls back on one that is already
 * finished. NextNew also sets the game's Savings, the price of a coin model still out of reach,
 * which NextOld respects before it spends coins on photos.
 */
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

    /// <summary>
    /// Goes on counting from day to day while the habit is kept, so that old models take turns.
    /// </summary>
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
        // Whether the level is new must be asked before Finish, after which it may count as
        // finished; the coins and the count of models depend on it.
        var (play, isNew) = (PuzzleManager.Instance, !Player.GetFinishStatus(level));
        play.SetCurrentPuzzleName(level);
        play.SetPieceCount(Player.GetLevelDataById(level)!.Value.PieceNum);
        play.Finish();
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
        // The game's own list of cities is told only after the server has agreed, so the two do
        // not drift apart.
        if (game.Tell(WORLD2_UNLOCK_NORMAL_CITY, new ReqUnlockSecondCity { type = 1, cityId = city }))
            new PaidCityLoginShare().Receive(new() { paidCityList = [city] });
    }

    private static PuzzleName? NextNew(EconomyGame game)
    {
        // Starts from nothing each time, because the model saved for may have been bought or built
        // since.
        game.Savings = 0;
        var open = Player.LevelDataDic.Values.Where(level => !level.IsFinish && IsForEverybody(level) && !FirstWorldLocks.Holds(level)
            && !SecondWorldManager.Instance.GetIsLevelBelongSecondWorld(level.PuzzleEnumName)).ToList();
        // False sorts before true, so levels that are unlocked already come first, then the
        // cheapest.
        foreach (var level in open.OrderBy(level => !Player.GetIsUnlocked(level.PuzzleEnumName)).ThenBy(level => level.PayNum))
        {
            var name = level.PuzzleEnumName;
            if (Player.GetIsUnlocked(name) || level.PlayMode == PlayMode.PlayMode_Ad) return name;
            // PriceOf gives null for other play modes, which fails the pattern, so such a level is
            // passed over without a payment.
            if (PriceOf(level) is var (goods, price) && game.TryPay(goods, price))
            {
                Player.SetUnlockState(name, true);
                return name;
            }

            // Only the first coin model that cannot be paid, the cheapest, becomes the goal. The
            // search goes on after it, since a later model may cost diamonds that the player has.
            if (level.PlayMode == PlayMode.PlayMode_Pay && game.Savings == 0) game.Savings = level.PayNum;
        }

        return null;
    }

    /// <summary>The level that puts a whole kit together opens after all others of the kit.</summary>
    private static bool IsForEverybody(LevelData level) => (LevelType)level.Type switch
    {
        LevelType.Default or LevelType.SmallKit or LevelType.ThemeSmall => true,
        LevelType.BigKit => Player.LevelDataDic.Values.All(each =>
            each.KitIndex != level.KitIndex || each.IsFinish || each.PuzzleEnumName == level.PuzzleEnumName),
        _ => false,
    };

    private static (GoodsType Goods, int Price)? PriceOf(LevelData level) => level.PlayMode switch
    {
        PlayMode.PlayMode_Pay => (GoodsType.Coin, level.PayNum),
        PlayMode.PlayMode_Diamond => (GoodsType.Diamond, level.PayNum),
        _ => null,
    };

    /// <summary>The player has built all that is open, and buys photos for the next city if they are what it lacks.</summary>
    private PuzzleName NextOld(EconomyGame game)
    {
        // Coins go to photos only when no model is being saved for, and at most one purchase is
        // made per turn.
        if (game.Savings == 0 && FirstWorldLocks.CanOpenNext && game.Count(GoodsType.Photo) < PhotosOfACity)
            game.Tell(BUY_SHOP_MESSAGE, new BuyShopReqData { id = PhotosForCoins });
        var finished = Player.LevelDataDic.Values.Where(level => level is { IsFinish: true, Type: 1 }).ToList();
        // With three finished models the turns go 0, 1, 2 and 0 again. The list must not be empty,
        // or the remainder by zero throws.
        return finished[replays++ % finished.Count].PuzzleEnumName;
    }
}
