/*
 * Unlocks pets with pieces and with a purchase receipt, and checks who is owned and how many
 * pieces remain. Both tests go through the server's messages with a freshly logged-in player and
 * the game's tables.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class PetTests : ServerTest
{
    private const int Kitten = 1;
    private const int KittenPack = 147;
    private const int KittenPieces = 3001;

    public PetTests() => UseGameTables();

    [Fact]
    public async Task TenPiecesUnlockAPetOnce()
    {
        var ada = await LogIn();
        await ada.Add(KittenPieces, 15);

        // Ten of the 15 pieces are spent. The second attempt is refused as Owned and leaves the
        // remaining five alone.
        Assert.Equal((0, 1, 5), await Unlock(ada, Kitten));
        Assert.Equal((PetCode.Owned, 1, 5), await Unlock(ada, Kitten));
        Assert.Equal((PetCode.TooFewPieces, 0, 0), await Unlock(ada, 2));
        Assert.NotEqual(0, (await Unlock(ada, 99)).Code);
    }

    [Fact]
    public async Task AReceiptIsAsGoodAsPieces()
    {
        var ada = await LogIn();
        await ada.Send<object>(NetMessageId.RECEIPT_BOOK, new ReceiptData("order 1", KittenPack));
        var home = (await ada.Send<PetHomeConfigResData>(NetMessageId.PETHOME_CONFIG_DATA, new PetHomeConfigReq())).data!;
        Assert.Equal([Kitten], home.petList.Where(pet => pet.unlockState == 1).Select(pet => pet.petId));
    }

    /// <summary>
    /// Missing data becomes zeros, so a refusal without data can be compared as a whole tuple.
    /// </summary>
    private static async Task<(int Code, int IsOwned, int Pieces)> Unlock(TestPlayer player, int pet)
    {
        var reply = await player.Send<PetUnlockData>(NetMessageId.PET_SYNTHESID, new PetUnLockReq(pet));
        return (reply.code, reply.data?.unlockState ?? 0, reply.data?.pieceCount ?? 0);
    }
}
