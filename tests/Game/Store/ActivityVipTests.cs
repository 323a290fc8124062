/*
 * Tests the offer of the month card that an activity shows, and the gift that comes with the
 * purchase. Open brings up the panel for one activity, and Buttons and IsOpen then read its state
 * from the scene, so a test must open the panel before it asks for the buttons.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Tests.Store;

public sealed class ActivityVipTests : StoreTest
{
    [Fact]
    public void WhoBuysVipInAnActivityTakesItsGiftOnce()
    {
        // Collects each report of PackReceived, so that Assert.Single below fails if the gift is
        // handed out twice or not at all.
        List<VipEnterType> taken = [];
        ActivityVipGifts.Instance.PackReceived.Add(taken.Add);
        Open(VipEnterType.Climb);
        Click("BuyBtn");
        Buy(PayProductEnum.MonthCard_Id);
        Ui.HideUI(GameState.VipBannerPopPanel);
        Settle();

        Assert.Equal(["GetVipBtn"], Buttons());
        Click("GetVipBtn");
        Assert.Equal((VipEnterType.Climb, false), (Assert.Single(taken), IsOpen));

        Open(VipEnterType.Climb);
        Assert.Equal(["CloseBtn", "HadBuyBtn"], Buttons());
        // The card is already bought and the gift of Climb taken, yet this activity still offers
        // its own: gifts are counted for each activity apart.
        Open(VipEnterType.ClimbTowerDiversified);
        Assert.Equal(["GetVipBtn"], Buttons());
    }

    [Fact]
    public void NoGiftTakesThePlaceOfAnother()
    {
        var gifts = ActivityVipGifts.Instance;
        // Activities without a key have no gift. Nothing is reset between the turns, so if two
        // activities shared a key, the second would already count as taken and the first assertion
        // would fail.
        foreach (var activity in Enum.GetValues<VipEnterType>().Where(activity => gifts.KeyOf(activity) is not null))
        {
            Assert.False(gifts.IsHadGetVip(activity));
            gifts.GetVip(activity);
            Assert.True(gifts.IsHadGetVip(activity));
        }
    }

    [Fact]
    public void TheOfferOfAKitLevelHasNoGiftAndClosesWithThePurchase()
    {
        Open(VipEnterType.KitPuzzle);
        Assert.Equal(["BuyBtn", "CloseBtn"], Buttons());
        Buy(PayProductEnum.MonthCard_Id);
        Assert.False(IsOpen);
    }

    [Fact]
    public void EveryActivityNamesItsPerks()
    {
        // Goes through the enum, so a new activity is tested as soon as it has a value there.
        foreach (var activity in Enum.GetValues<VipEnterType>().Except([VipEnterType.None, VipEnterType.CivilizationTree]))
        {
            Open(activity);
            Assert.NotEqual("", VipPanel!.FindDeep("PerkLine(Clone)")!.GetBelow<Text>()!.Text);
        }
    }

    private static SceneObject? VipPanel => Ui.GetObjByGameState(GameState.PuzzleModelVipPanel);

    private static bool IsOpen => Ui.IsOpenPanel(GameState.PuzzleModelVipPanel);

    /// <summary>
    /// Sorted by name, so the expected lists must be in alphabetical order too; inactive buttons
    /// are left out.
    /// </summary>
    private static List<string> Buttons() =>
        [.. VipPanel!.GetAllBelow<Button>().Where(button => button.Owner.IsActive).Select(button => button.Owner.Name).Order()];

    private void Open(VipEnterType activity)
    {
        Ui.ShowActivityVip(activity);
        Settle();
    }
}
