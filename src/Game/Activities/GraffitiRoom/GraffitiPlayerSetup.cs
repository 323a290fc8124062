/*
 * Brings a test player halfway through the event and supplies sample data for its panels. PlayHalf
 * plays against the server through the real manager, whereas DataOf makes up offers with empty
 * callbacks, so that pressing their buttons buys nothing.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.GraffitiRoom;

/// <summary>Prepares players for the graffiti room.</summary>
public sealed class GraffitiPlayerSetup()
    : EventPlayerSetup(OverallActivityType.GraffitiChamber, GraffitiChamberManager.AnnouncedKey, GuideIdType.GraffitiChamber)
{
    /// <summary>
    /// Fewer than the nine cells of a wall, so a fresh wall stays unfinished.
    /// </summary>
    private const int Draws = 6;

    protected override void PlayHalf()
    {
        new GraffitiDebugOptions().GetManyBrushes();
        // The query comes before the draws because Draw sends the floor number from Data and falls
        // back to 1 without it. Each step waits for its reply before the next is sent.
        IPlayerSetup.Wait(done => GraffitiChamberManager.Instance.Query(_ => done()));
        for (var draw = 0; draw < Draws; draw++) IPlayerSetup.Wait(done => GraffitiChamberManager.Instance.Draw(1, _ => done()));
    }

    /// <summary>
    /// Panels not named here get null. The gift has an empty condition text, the form ShowGift uses
    /// for one that can be received.
    /// </summary>
    protected override object? DataOf(GameState state) => state switch
    {
        GameState.GraffitiChamberBuyBushPanel => new PieceOffer(GoodsType.TuYa_Brush, () => (800, 640), _ => { }),
        GameState.GraffitiChamberBuyRefuelBagPanel => new PackOffer(
            () => [Brushes(3), new() { itemId = (int)GoodsType.Coin, itemNum = 500 }], () => 40, _ => { })
        {
            Step = 10,
        },
        GameState.GraffitiChamberGiftReceivePanel => new GiftBoxOffer(
            Texts.Get(TextId.GiftNumber, 2), "", Brushes(1), Brushes(3), 1000, (_, _) => { }),
        GameState.GraffitiChamberRewardPanel => new WonModel(PuzzleName.PaintersHillPinkHouse, () => { })
        {
            CanBuildNow = true,
        },
        _ => null,
    };

    private static CBagItem Brushes(int count) => new() { itemId = (int)GoodsType.TuYa_Brush, itemNum = count };
}
