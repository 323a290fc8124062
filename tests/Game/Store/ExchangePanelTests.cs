/*
 * Steps the exchange panel up and down and checks the amounts, the colour of the diamond count and
 * the lower limit.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Store;

public sealed class ExchangePanelTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ItShowsWhetherThePlayerHasTheChosenDiamonds()
    {
        // Two diamonds make the steps differ: 1 and 2 can be paid, 3 cannot, and each is worth
        // 200.
        PlayerDataManager.Instance.SetGoods(GoodsType.Diamond, 2);
        var panel = stage.Panels.Show<ExchangePanel>(GameState.ExchangePanel, UIGroup.SECOND)!;
        stage.App.Run(0.5f);
        Assert.Equal(("1", "200", true, false), Read());
        stage.Hand.Click("addBtn");
        Assert.Equal(("2", "400", true, true), Read());
        stage.Hand.Click("addBtn");
        // The amount may go beyond what the player owns; only the colour changes.
        Assert.Equal(("3", "600", false, true), Read());
        stage.Hand.Click("decreaseBtn");
        stage.Hand.Click("decreaseBtn");
        // Back at 1 the button locks again, so the amount cannot reach zero.
        Assert.Equal(("1", "200", true, false), Read());

        (string, string, bool, bool) Read() => (
            panel.ExchangeNum.Text, panel.ExchangeGetNum.Text, panel.MyDiamondNum.Color == panel.EnoughColor,
            panel.DecreaseBtn.Interactable);
    }
}
