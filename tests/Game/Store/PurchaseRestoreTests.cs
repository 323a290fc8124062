/*
 * Checks what restoring earlier purchases does: which toast follows, whether ad removal returns
 * without goods being paid twice, and what is shown while the local server is stopped. The tests
 * buy through the helpers of StoreTest, call RestoreCompletedTransactions and let the app run
 * before they read a result.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Store;

public sealed class PurchaseRestoreTests : StoreTest
{
    [Fact]
    public void ARestoreSaysWhetherSomethingCameBack()
    {
        Buy(PayProductEnum.Diamond_60);
        Assert.Equal(Texts.Get(TextId.PurchasesNotRestored), Restore());
        Buy(PayProductEnum.RemoveAd_Id);
        Assert.Equal(Texts.Get(TextId.PurchasesRestored), Restore());

        string Restore()
        {
            Pay.RestoreCompletedTransactions(false);
            Game.App.RunUntilIdle();
            Game.App.Frames(2);
            return Toast;
        }
    }

    [Fact]
    public void ARestoreBringsBackLastingProductsAndPaysNoGoods()
    {
        Buy(PayProductEnum.GiftPackage_Id);
        Buy(PayProductEnum.RemoveAd_Id);
        Buy(PayProductEnum.Diamond_60);
        var counts = (Owned(GoodsType.Coin), Owned(GoodsType.Diamond));
        // With the local count cleared, the assertion on ad removal can pass only through the
        // restore.
        Player.SetBuyRemoveAdNum(0);

        Pay.RestoreCompletedTransactions(false);
        Settle();
        Assert.True(Player.IsBuyRemoveAd());

        // The gift pack is bought again, yet the server must still hold the counts taken before
        // the restore.
        Buy(PayProductEnum.GiftPackage_Id);
        Assert.Equal(counts, (OnServer(GoodsType.Coin), OnServer(GoodsType.Diamond)));
        Assert.Equal(14.97f, PlayerPurchaseData.Instance.GetPaySumUSDValue(), 0.001f);
    }

    [Fact]
    public void ARestoreWithoutAServerDoesNotSayThatNothingWasBought()
    {
        Game.App.Get<LocalServer>().Stop();
        Pay.RestoreCompletedTransactions(false);
        Settle();
        Assert.Equal(Texts.Get(TextId.NoConnection), DialogText);
        Assert.False(Ui.IsOpenPanel(GameState.ToastPrefab));
    }
}
