/*
 * Uses up the day's purchases on the album and on a stair event, then opens both sale panels to
 * check that a key is offered while one is left and refused afterwards.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.LostPieces;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Stair events and the album sell a few keys a day.</summary>
public sealed class KeySaleTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheLastKeyOfADayIsSoldAndThenNone()
    {
        StairActivity[] events = [ClimbTowerLostPiecesActivityManager.Instance, UpStairTroyActivityManager.Instance];
        foreach (var left in new[] { 1, 0 })
        {
            foreach (var stairs in events)
                stairs.AddTodayBuyTicketCount(stairs.MaxBuyTicketCountEveryDay() - left - stairs.GetTodayBuyTicketCount());

            var album = Open<LostPiecesBuyKeyPanel>(GameState.LostPiecesBuyKeyPanel);
            Assert.Equal((left > 0, left == 0), (album.Choice.ActiveSelf, album.OkBtn.ActiveSelf));
            Assert.Equal(left > 0, Open<StairKeyExchange>(GameState.TroyExChangeKeyDialog).BuyBtn.ActiveSelf);
            // Closes both panels so that the next pass opens them anew with the changed count.
            stage.Panels.HideAllUI();
        }
    }

    private T Open<T>(GameState state) where T : Component
    {
        stage.Panels.ShowUI(state, UIGroup.SECOND);
        stage.App.Frames(2);
        return stage.Panels.GetObjByGameState(state)!.Get<T>()!;
    }
}
