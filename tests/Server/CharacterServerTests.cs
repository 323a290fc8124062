/*
 * Tests how character pieces are traded and spent through the server's messages. Universal pieces
 * turn into pieces of a form that the player has, and a form's own pieces unlock it. Both tests
 * try the refusals first and count the items at the end, so a refusal that took something would
 * show.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class CharacterServerTests : DrawTest
{
    private const int Alice = 2, FirstPiece = 303, SecondPiece = 335, UniversalPiece = 831, OtherUniversalPiece = 830;

    [Fact]
    public async Task UniversalPiecesBecomePiecesOfAFormThatThePlayerHas()
    {
        var player = await LogIn();
        await player.Add(UniversalPiece, 5);
        await player.Add(OtherUniversalPiece, 5);
        // The player has pieces enough but not the character, and each form has its own code for
        // that.
        Assert.Equal((CharactorCode.Locked, CharactorCode.SecondFormLocked), (await Trade(form: 1), await Trade(form: 2)));

        // The game's own list of characters gives both forms. It counts them from 0, while the
        // trade counts from 1.
        var sent = new GoodsSynSendInitSubData { charactorList = [new() { id = Alice, avatarUnLockList = [0, 1] }] };
        await Ask<GoodsSynInitSubData>(player, PLAYER_GOODS_GOBAL, sent);
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Trade(1, OtherUniversalPiece));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Trade(3));
        // Three trades bring one piece each and use up all five universal ones, so the next trade
        // fails for want of them.
        Assert.Equal((0, 0, 0), (await Trade(1), await Trade(2), await Trade(2)));
        Assert.Equal(NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, await Trade(1));
        Assert.Equal((1, 2, 0), (await player.Count(FirstPiece), await player.Count(SecondPiece), await player.Count(UniversalPiece)));

        Task<int> Trade(int form, int piece = UniversalPiece) => Code(player, UNIV_PIECE_EXCHANGE_PIECE,
            new UniversalCharPieceExchangeReqData { charId = Alice, type = form, costItemId = piece });
    }

    [Fact]
    public async Task AFormTakesItsPiecesOnceAndTheSecondNeedsTheFirst()
    {
        var player = await LogIn();
        await player.Add(SecondPiece, 20);
        await player.Add(FirstPiece, 9);
        // The 20 pieces of the second form do not help while the first is locked.
        Assert.Equal(NetWorkErrorCode.EXCHANGE_CHARACTOR_ERROR_2, await Unlock(1));
        Assert.Equal(NetWorkErrorCode.EXCHANGE_CHARACTOR_ERROR_4, await Unlock(0));
        await player.Add(FirstPiece, 11);
        // The first form takes 10 of the 20 pieces. Unlocking it again succeeds without taking
        // more, so 10 are left.
        Assert.Equal((0, 0, 0), (await Unlock(0), await Unlock(0), await Unlock(1)));
        Assert.Equal((10, 0), (await player.Count(FirstPiece), await player.Count(SecondPiece)));

        // Forms count from 0 here, unlike in the trade above.
        Task<int> Unlock(int form) =>
            Code(player, CHARACTOR_UNLOCK, new CharactorUnLockDataRequestData { charId = Alice, unLockType = form });
    }
}
