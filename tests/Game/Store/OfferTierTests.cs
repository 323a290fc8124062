/*
 * Sets the player's day, reports purchases of a large and a small pack, has the tier calculated
 * from them and reads it back, all on a PanelStage instead of a whole game.
 */
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Store;

/// <summary>How much a player spends, by which the game chooses its offers.</summary>
public sealed class OfferTierTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// On day 3 even a buyer is New. From day 4 no purchase means Ad and one 760 pack Medium; two
    /// 380 packs do not outweigh it, a third does.
    /// </summary>
    [Theory]
    [InlineData(3, 1, 0, PlayerHierarchy.New)]
    [InlineData(4, 0, 0, PlayerHierarchy.Ad)]
    [InlineData(4, 1, 0, PlayerHierarchy.Medium)]
    [InlineData(4, 1, 2, PlayerHierarchy.Medium)]
    [InlineData(4, 1, 3, PlayerHierarchy.MediumAndSmall)]
    public void ThePacksOnWhichMostWasSpentDecideAfterTheFirstDays(int day, int large, int small, PlayerHierarchy tier)
    {
        UserDataManager.Instance.SetInt("CurrentDay", day);
        for (var i = 0; i < large; i++) PlayerPurchaseData.Instance.ReportPurchaseInfo(OfferUi.IdOf(PayProductEnum.Diamond_760));
        for (var i = 0; i < small; i++) PlayerPurchaseData.Instance.ReportPurchaseInfo(OfferUi.IdOf(PayProductEnum.Diamond_380));
        ProductPush.BuySuccessCalculateNewPlayerHierarchy();
        Assert.Equal(tier, PlayerHierarchyHelper.GetPlayerHierarchy());
    }
}
