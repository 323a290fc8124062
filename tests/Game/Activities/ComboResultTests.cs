/*
 * Opens the result panel of a combo run with hand-made data on a PanelStage and reads the texts it
 * puts up. Show passes the data in and hands back the open panel; xUnit makes a new instance, and
 * so a new stage, for each case.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The screen after a run of the combo challenge.</summary>
public sealed class ComboResultTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheItemsOfTheMonthCardAreAddedToThoseOfTheRun()
    {
        // Twelve likes in basePops and six in vipPops have to come out as the single count 18.
        var result = Show(new() { basePops = [new(PopItemsType.Like, 12)], vipPops = [new(PopItemsType.Like, 6)] });
        stage.App.Run(3);
        Assert.Equal("18", result.Owner.GetAllBelow<ComboCounter>().Find(counter => counter.Type == PopItemsType.Like)!.Count.Text);
    }

    [Theory]
    [InlineData(CombosGiftType.None, TextId.DialogOk)]
    [InlineData(CombosGiftType.Coins, TextId.CombosNoGift)]
    public void OnlyWhereAGiftIsOfferedDoesTheButtonDeclineIt(CombosGiftType gift, int button) =>
        Assert.Equal(Texts.Get(button), Show(new() { giftData = new() { giftType = gift } }).DeclineText.Text);

    private CombosPopResultPanel Show(CombosPopResultsSyncData run)
    {
        stage.Panels.ShowUIWithInputData(GameState.CombosPopResultPanel, UIGroup.SECOND, run);
        return stage.Panels.GetObjByGameState(GameState.CombosPopResultPanel)!.Get<CombosPopResultPanel>()!;
    }
}
