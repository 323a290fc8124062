/*
 * Checks the bags on the festival's main panel and the boxes with a choice inside them. The
 * constructor starts the round and enters the festival, so each test finds the panel open. Two
 * tests fill a bag item by hand through InitBagItem with a changed copy of the first gift, which
 * leaves the festival's own data as it was; the others work with the player's goods and the real
 * bags.
 */
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The festival's bags, which open one after the other, and the boxes in them.</summary>
public sealed class FestivalBagTests : ActivityTest
{
    public FestivalBagTests()
    {
        StartRound(ActivityOpenStateType.Festival);
        Click("FestivalEnter");
    }

    private static FestivalManager Festival => FestivalManager.Instance;

    [Fact]
    public void ABoxInABagCanBeLookedAtButNotChosenFrom()
    {
        var bag = Panel<FestivalMainPanel>(GameState.FestivalMainPanel).Owner.GetBelow<EndlessGiftBagItem>()!;
        var content = new CBagItem { itemId = (int)GoodsType.Piece_Random_Bag1, itemNum = 1 };
        bag.InitBagItem(Festival.Data.springGifts[0] with { rewardItem = [content] }, isLast: false, _ => { });
        Click("Bag1/PreviewBtn");
        var box = Panel<FestivalSelfChosePanel>(GameState.FestivalSelfChosePanel);
        Game.Hand.Click(box.Owner.GetAllBelow<FestivalSelfChoseItem>()[0].Owner);
        Assert.DoesNotContain(box.Owner.GetAllBelow<FestivalSelfChoseItem>(), choice => choice.HasSelectedObj.ActiveSelf);
    }

    [Fact]
    public void ABagForMoneyWaitsForItsOwnPayment()
    {
        var bag = Panel<FestivalMainPanel>(GameState.FestivalMainPanel).Owner.GetBelow<EndlessGiftBagItem>()!;
        var gift = Festival.Data.springGifts[0] with { type = SpringGiftType.Iap, varCost = (int)PayProductEnum.Diamond_60 };
        bag.InitBagItem(gift, isLast: false, _ => { });
        // The other product comes first: its payment must leave the button usable, and only the
        // bag's own payment may lock it. In reverse order the button would already be locked.
        foreach (var product in new[] { PayProductEnum.Diamond_210, PayProductEnum.Diamond_60 })
        {
            PayMgr.Instance.SuccessDialogClosed.Raise(PayMgr.Instance.GetProductIdByProductIdEnum(product));
            Assert.Equal(product == PayProductEnum.Diamond_210, bag.CanGetBtnObj.Interactable);
        }
    }

    [Fact]
    public void CoinsThatAnotherDeviceHasSpentAreOfferedAgain()
    {
        Own(GoodsType.Coin, 500);
        Click("Bag1/CanGetBtnObj");
        Settle(2);
        Click("Shade");
        // The fault lasts for this one click. The client still believes that it has the coins and
        // learns from the answer that they are gone, so the bag must stay for sale while the coin
        // dialog opens.
        using (new BadLine(Game.App) { Fault = LineFault.SpentBefore }) Click("Bag2/CanGetBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.BuyCoinDialog));
        Assert.Equal(SpringGiftState.CanBuy, Festival.Data.springGifts[1].state);
    }

    [Fact]
    public void ABoxWithNothingToChooseFromIsNotOffered()
    {
        Own(GoodsType.Piece_Random_Bag1, 1);
        Assert.Equal(GoodsType.Piece_Random_Bag1, FestivalBox.FindHeld());
        // Group 0 leaves the box without choices. The player still holds it, but FindHeld must
        // pass over it.
        foreach (var row in LocalModelManager.Instance.Goods_RandomBag.GetAllBeans()) row.GroupId = 0;
        Assert.Null(FestivalBox.FindHeld());
    }
}
