/*
 * Plays the lottery board of nine cards: a wish deals the board, turns uncover cards for a rising
 * price, and a reset clears it for another wish. The tests follow diamonds, the limit on wishes
 * and the end of the round, with local helpers that return the reply code of a turn or a wish.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class LotteryServerTests : DrawTest
{
    private const int Fairy = 4;

    [Fact]
    public async Task CardsCostMoreEachTimeAndAllOfThemGiveTheWholeBoard()
    {
        var player = await LogIn();
        // Adds the difference, so the player holds exactly 398 whatever a new account starts with.
        await player.Add(Diamonds, 398 - await player.Count(Diamonds));
        var board = await Ask<CharLotteryConfigData>(player, CHAR_LOTTERY_MAKE_WISH, new CharLotteryMakeWishReqData(Fairy));
        Assert.Equal((9, 405, 396), (board.luckPoolItems.Count, board.luckDiamond, board.adsDiamondPrice));
        // The whole board costs 405 and the player has 398, hence 271. Indexes run from 0 to 8, so
        // 9 and -1 are refused.
        Assert.Equal((271, 301, 70), (await Turn(0, LotteryDrawType.All), await Turn(9, LotteryDrawType.One), await Turn(0, default, 1)));
        Assert.Equal(301, await Turn(-1, LotteryDrawType.One));

        var free = await Ask<CharLotteryConfigData>(player, CHAR_LOTTERY_HUNCH_ITEM,
            new CharLotteryItemReqData(4, LotteryDrawType.OneFree));
        // The free card leaves the diamonds alone but still raises the price of the next card to
        // 20.
        Assert.Equal((4, 1, 398, 20), (free.index, free.selPoolId.Count, free.diamond, free.luckPoolItems[0].diamondPrice));
        SkipDays(1);
        Assert.Equal((269, 0), (await Turn(0, LotteryDrawType.AllAfterVideo), await Turn(0, LotteryDrawType.One)));
        // After 20 for the single card, the other seven cost the remaining 378, which brings the
        // player to exactly zero.
        Assert.Equal((0, 301), (await Turn(0, LotteryDrawType.All), await Turn(0, LotteryDrawType.One)));
        Assert.Equal((0, 3, 3), (await player.Count(Diamonds), await player.Count(306), await player.Count(307)));

        Task<int> Turn(int index, LotteryDrawType type, int costAds = 0) =>
            Code(player, CHAR_LOTTERY_HUNCH_ITEM, new CharLotteryItemReqData(index, type, costAds));
    }

    [Fact]
    public async Task WishesComeBackWithTheRoundAndADealtBoardStays()
    {
        var player = await LogIn();
        Assert.Equal((301, 0), (await Wish(2), await Code(player, CHAR_LOTTERY_RESET)));
        // A second wish is refused while a board is dealt, and the reset makes room for the next
        // one.
        for (var i = 0; i < 3; i++) Assert.Equal((0, 262, 0), (await Wish(Fairy), await Wish(5), await Code(player, CHAR_LOTTERY_RESET)));
        // Three wishes for one character use up its round, while character 5 has a count of its
        // own.
        Assert.Equal((263, 0), (await Wish(Fairy), await Wish(5)));

        SkipDays(28);
        var state = await Ask<CharLotteryConfigData>(player, CHAR_LOTTERY_GLOBAL_CONFIG);
        // The new round clears the wish counts, but the board dealt for character 5 is still
        // there.
        Assert.Equal((5, 0), (state.wishCharId, state.luckChars.Sum(character => character.wishTimes)));

        Task<int> Wish(int character) => Code(player, CHAR_LOTTERY_MAKE_WISH, new CharLotteryMakeWishReqData(character));
    }

    [Fact]
    public async Task ABoardThatIsStillOpenSellsNothingAfterTheEnd()
    {
        // With 28 open days and a pause of 28, the skip below lands in the pause instead of the
        // next round.
        Write("rules/Calendar.json", """{ "CharLottery": { "days": 28, "pause": 28 } }""");
        var player = await LogIn();
        await player.Add(Diamonds, 100);
        await Ask<CharLotteryConfigData>(player, CHAR_LOTTERY_MAKE_WISH, new CharLotteryMakeWishReqData(Fairy));
        Assert.Equal((0, 90), (await Turn(), await player.Count(Diamonds)));

        SkipDays(28);
        // The refusal comes before payment: the diamonds stay at the 90 left by the first card.
        Assert.Equal((NetWorkErrorCode.CHAR_LOTTERY_END, 90), (await Turn(), await player.Count(Diamonds)));

        Task<int> Turn() => Code(player, CHAR_LOTTERY_HUNCH_ITEM, new CharLotteryItemReqData(0, LotteryDrawType.One));
    }
}
