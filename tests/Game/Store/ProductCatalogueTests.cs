/*
 * Stores a price under one channel and looks for it under the same or another one.
 */
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Store;

public sealed class ProductCatalogueTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("huawei", "$9")]
    [InlineData("vivo", null)]
    public void PricesAreRememberedOnlyForTheirChannel(string nextChannel, string? price)
    {
        KitSettings.Channel = "huawei";
        new ProductCatalogue().Merge("""[{"productId":"pack","price":"$9"}]""");
        KitSettings.Channel = nextChannel;
        // A second catalogue knows nothing of the merge, so a price found here can come from the
        // stored cache alone.
        var catalogue = new ProductCatalogue();
        catalogue.LoadCache();
        Assert.Equal(price, catalogue.Find("pack")?.Price);
    }
}
