/*
 * Checks that an open offer ignores the success of a purchase that is not its own. Each offer is
 * shown on a fresh stage, and the store's success event is raised by hand for another product.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Activities;

public sealed class OtherPurchaseTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>Such as one of an earlier session, which the store tells of only now.</summary>
    [Theory]
    [InlineData(GameState.ChallengeStarBuyPropsPanel)]
    [InlineData(GameState.ChallengeStarCardVolumePanel)]
    [InlineData(GameState.TreasureHuntComonOnBagPanel)]
    public void AnOfferStaysOpenWhenSomethingElseWasBought(GameState offer)
    {
        stage.Panels.ShowUI(offer, UIGroup.SECOND);
        stage.App.Run(1);
        // The month card is sold by none of these offers, so a panel that closes on any success
        // would be caught.
        PayMgr.Instance.PurchaseSucceeded.Raise(PayMgr.Instance.GetProductIdByProductIdEnum(PayProductEnum.MonthCard_Id));
        stage.App.Run(0.5f);
        Assert.True(stage.Panels.IsOpenPanel(offer));
    }
}
