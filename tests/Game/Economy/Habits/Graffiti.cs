/*
 * Buys brushes if the floor's model is still lacking, then uncovers cells until the server
 * refuses. Every brush is followed by a fresh request for the room, because free turns, gifts and
 * the floor number may have changed.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Uncovers cells for free and with brushes, of which it buys a few for coins.</summary>
internal sealed class Graffiti : IHabit
{
    private const int Room = 67, BrushesADay = 2, CoinsKept = 3000;

    public void Practise(EconomyGame game)
    {
        game.Note("graffiti");
        if (Ask(game) is not { } today) return;

        // Read once, before buying: an owned model means no brushes are bought, though free ones
        // are still used.
        var hasWork = !EconomyGame.Owns(today.floorsLevelId);
        // Coins are checked before each purchase, so the second may be skipped.
        for (var brush = 0; hasWork && brush < BrushesADay && game.Count(GoodsType.Coin) > CoinsKept + game.Savings; brush++)
            game.Tell(GRAFFITICHAMBER_BUYBRUSH_DATA, new GraffitiChamberBuyBrushReqData(Room, 0, 1, 0));
        while (Ask(game) is { } room)
        {
            foreach (var gift in room.giftData.Where(gift => gift.openGiftState == OpenGiftState.CanReceive))
                game.Tell(GRAFFITICHAMBER_GIFTREWARD_DATA, new GraffitiChamberGiftReqData(Room, gift.giftId, 0));
            // Sends 0 while free turns remain and 1 when a bought brush has to pay.
            var brushes = room.brushFreeTimes > 0 ? 0 : 1;
            if (!game.Tell(GRAFFITICHAMBER_BRUSH_CONFIG, new GraffitiChamberBrushReqData(Room, room.floorsNum, brushes))) break;
        }

        game.Tell(GRAFFITICHAMBER_ENDACTRECEIVE_CONFIG, new GraffitiChamberGlobalConfigReqData(Room));
    }

    private static GraffitiChamberGlobalData? Ask(EconomyGame game) =>
        game.Ask<GraffitiChamberGlobalData>(GRAFFITICHAMBER_GLOBAL_CONFIG, new GraffitiChamberGlobalConfigReqData(Room));
}
