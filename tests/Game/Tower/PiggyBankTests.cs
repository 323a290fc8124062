/*
 * Checks a property tower's piggy bank by two routes. In the first, the server's bank size is cut,
 * two floors are won with their rewards left waiting, and each reward is then taken on its own
 * while the red dot and the panel are watched. The second writes a bank straight into the current
 * tower's data and reads the texts that the panel makes of it. Actions are followed by runs of the
 * game, so that replies have come before anything is asserted.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Tower;

public sealed class PiggyBankTests : TowerTest
{
    private TowerPiggyBankPanel Bank => Game.App.World.FindComponent<TowerPiggyBankPanel>()!;

    private bool HasDot => Game.App.World.FindComponent<TowerMainPanel>()!.PiggyBankRedPointObj.ActiveSelf;

    [Fact]
    public void AnOpenedBankIsEmptyUntilTheNextRewardFillsIt()
    {
        OpenTowerWhoseFloorsFillABank();
        TakeWaitingReward(1);
        Assert.True(HasDot);
        Click("PiggyBankBtn", "FreeBtn", "CommonRewardInfoPanel/Shade");
        Assert.False(HasDot);
        Click("PiggyBankBtn");
        Assert.Equal(("0", false), (Bank.CurCoinNumText.Text, Bank.DiamondBtn.Interactable));
        Click("TowerPiggyBankPanel/CloseBtn");

        TakeWaitingReward(2);
        Assert.Equal((true, true), (HasDot, Towers.HasBankGrown));
    }

    /// <summary>
    /// With 400 of 1000 coins the bank lacks 600 and, at price 0, shows the free button; with 1000
    /// it counts as full and costs 20.
    /// </summary>
    [Theory]
    [InlineData(400, 0, TextId.PiggyBankFree)]
    [InlineData(1000, 20, TextId.PiggyBankPaid)]
    public void ThePiggyBankSaysWhatIsMissingAndWhatItCosts(int coins, int price, int tip)
    {
        // The bank is replaced while the panel is hidden, so the texts read below come from the
        // showing that follows.
        Game.Open(GameState.TowerPiggyBankPanel);
        UIManager.Instance.HideUI(GameState.TowerPiggyBankPanel);
        Towers.CurrentTower!.piggyBank = new() { scopeGold = 1000, gold = coins, needDiamondSum = price };
        UIManager.Instance.ShowUI(GameState.TowerPiggyBankPanel, UIGroup.SECOND);
        Game.App.Run(1);

        var left = coins == 1000 ? Texts.Get(TextId.PiggyBankFull) : Texts.Get(TextId.PiggyBankLeft, 1000 - coins);
        Assert.Equal((left, Texts.Get(tip)), (Bank.LeftCoinNumText.Text, Bank.TipsInfoText.Text));
        Assert.Equal(price == 0, Bank.FreeBtn.Owner.ActiveSelf);
    }

    /// <summary>With two floors that are won, and whose rewards are not taken yet.</summary>
    private void OpenTowerWhoseFloorsFillABank()
    {
        const TowerAttributeValue Science = TowerAttributeValue.KJ;
        // The replacement looks for this exact text and leaves the rules as they are when it is
        // not found. At 100 instead of 2000, the reward of one floor is enough to fill the bank.
        ServerRules.Change(Game.App, "Tower", rules => rules.Replace("\"bankSize\": 2000", "\"bankSize\": 100", StringComparison.Ordinal));
        SkipUntilOpen(Science);
        Towers.Current = Science;
        for (var floor = 1; floor <= 2; floor++) WinAndLeaveReward(floor);
        Enter(Science);
    }

    private void TakeWaitingReward(int floor)
    {
        Towers.TakeWaiting(floor, VideoPayment.None, _ => { });
        Game.App.RunUntilIdle();
    }

    private void Click(params string[] names)
    {
        // The names are clicked in order, with replies and time in between, because a later
        // control may only appear through the click before it.
        foreach (var name in names)
        {
            Hand.Click(name);
            Game.App.RunUntilIdle();
            Game.App.Run(1);
        }
    }
}
