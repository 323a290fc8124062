/*
 * Plays one day of the board game: it rolls until the server refuses, buys dice with spare coins,
 * rolls again, trades for its wishes and rolls once more, since each step may have brought new
 * dice. The server's refusals are what ends the rolling.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Rolls for free and with the dice that it wins, and buys a few more for coins.</summary>
internal sealed class Adventure : IHabit
{
    private const int Board = 3, Roll = 1, Single = 1, DiceADay = 2, CoinsKept = 3000, Wheel = 2;
    private static readonly int[] wishes = [1, 5, 4, 3];

    public void Practise(EconomyGame game)
    {
        game.Note("adventure");
        // A refused request gives null, which fails the pattern too, so the habit stops for a
        // finished board as well as for no answer.
        if (game.Ask<AdventureConfigData>(ADVENTURE_GLOBAL_CONFIG, new AdventureConfigReqData(Board)) is not { rollFinished: 0 }) return;

        RollAll(game);
        // Coins are counted anew before each purchase. With savings of 5000 the player buys only
        // while it has more than 8000.
        for (var dice = 0; dice < DiceADay && game.Count(GoodsType.Coin) > CoinsKept + game.Savings; dice++)
            game.Tell(ADVENTURE_BUY_DICE, new AdventureBuyDiceReqData(Single, Board, 0));
        RollAll(game);
        foreach (var row in wishes) game.Tell(ADVENTURE_SHOP_EXCHANGE, new AdventureShopExchangeReqData(Board, row));
        RollAll(game);
    }

    private static void RollAll(EconomyGame game)
    {
        // Ask gives null when the server refuses a roll, and that is the only way out of this
        // loop.
        while (game.Ask<AdventureRollData>(ADVENTURE_ROLL, new AdventureRollReqData(Board, Roll, 0)) is { } roll)
        {
            if (roll.buttonType == TurntableButton.Free)
                game.Tell(WORLD2_TURNTABLE_DATARECEIVE, new ReqTurntableDataReceive { turnTableType = Wheel });
            foreach (var gift in roll.allGiftList.Where(gift => gift.state == AdventureGiftStatus.CanExchange))
                game.Tell(ADVENTURE_GET_DAILY_GIFT, new AdventureDailyGiftReqData(1, Board, gift.id));
        }
    }
}
