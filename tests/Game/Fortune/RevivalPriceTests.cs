/*
 * Opens the revival dialog with 0 to 4 revivals stored and reads the diamond price it shows.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Fortune;

public sealed class RevivalPriceTests
{
    [Fact]
    public void EachFurtherBombOfARideCostsMore()
    {
        using var stage = new PanelStage();
        foreach (var (survived, price) in new[] { "10", "20", "40", "60", "80" }.Index())
        {
            // The index is the stored count, so a count of 2 goes with a price of 40.
            FortuneKeys.Relives.Value = survived;
            stage.Panels.ShowUI(GameState.FortuneReliveDialog);
            stage.App.Frames(2);
            Assert.Equal(price, stage.Read(GameState.FortuneReliveDialog, "DiamondTxt"));
            stage.Panels.HideUI(GameState.FortuneReliveDialog);
        }
    }
}
