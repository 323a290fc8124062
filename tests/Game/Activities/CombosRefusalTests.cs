/*
 * Checks that the combo challenge loses nothing and stays usable when a request is refused or gets
 * no answer, and that its pages fit what is left to win. The constructor starts a round for each
 * test, and the tests then act through the page's buttons or straight on the manager.
 * ClickRefused, LossyProxy and BadLine supply the refusals, each limited to the step under test so
 * that the steps before it still succeed.
 */
using System.Net;
using Brenvale.Engine;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Player;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The combo challenge when the server refuses something, knows more than the device, or has short runs.</summary>
public sealed class CombosRefusalTests : ActivityTest
{
    public CombosRefusalTests()
    {
        Unlock(FunctionIdType.Combos);
        StartRound(ActivityOpenStateType.CombosPop);
    }

    private static CombosPopManager Combos => CombosPopManager.Instance;

    /// <summary>
    /// A tuple compares by value, so two readings of the purse can be set against each other in one
    /// assertion.
    /// </summary>
    private static (int Likes, int Hearts, int Stars, int Coins, int Diamonds) Purse => (
        Player.GetGoods(GoodsType.COMBOS_Like), Player.GetGoods(GoodsType.COMBOS_Heart), Player.GetGoods(GoodsType.COMBOS_Star),
        Player.GetGoods(GoodsType.Coin), Player.GetGoods(GoodsType.Diamond));

    /// <param name="likes">The items that the runs have brought: of likes and hearts too few for the model, or only of stars.</param>
    /// <param name="way">The buttons to what the server refuses.</param>
    [Theory]
    [InlineData(82, 11, 16, "BuyBtn,YesBtnObj")]
    [InlineData(100, 16, 9, "BuyBtn")]
    [InlineData(82, 11, 16, "GiftButton,CombosPopComonOnBagPanel/button,YesBtnObj")]
    [InlineData(82, 11, 16, "CloseBtn,PlayOnBtn")]
    public void WhatTheServerRefusesCostsNothing(int likes, int hearts, int stars, string way)
    {
        Own(GoodsType.Coin, 3000);
        CombosTrialRuns.Play(likes, hearts, stars);
        Open(OverallActivityType.CombosPop);
        var before = (Purse, Combos.Data!.levelNo);
        var buttons = way.Split(',');
        // All buttons but the last work as usual: "BuyBtn,YesBtnObj" clicks BuyBtn and has
        // YesBtnObj refused, while "BuyBtn" alone clicks nothing beforehand.
        Click(buttons[..^1]);
        ClickRefused(buttons[^1]);
        Assert.Equal(before, (Purse, Combos.Data!.levelNo));
    }

    [Fact]
    public void ARunThatTheServerRefusesDoesNotBegin()
    {
        Open(OverallActivityType.CombosPop);
        ClickRefused("ChallengeBtn");
        Assert.False(IsInLevel);

        // It can also refuse the ticket, once the models are drawn.
        using var line = new LossyProxy(
            Game.App, NetMessagePaths.Of(NetMessageId.COMBOSPOP_CHANGETICKET_CONFIG), status: HttpStatusCode.OK,
            body: $$"""{"code":{{NetWorkErrorCode.SERVER_ERROR}},"message":""}""");
        // The proxy answers with HTTP 200 and puts the error code in the body, so the refusal
        // shows only once the answer is read. The entry button must be within reach again
        // afterwards.
        Click("ChallengeBtn", "YesBtnObj");
        Assert.Equal((false, true), (IsInLevel, Game.Hand.Sight.CanTouch("ChallengeBtn")));
    }

    [Fact]
    public void AKitThatAnotherDeviceHasCompletedEndsTheEvent()
    {
        Assert.True(Combos.SellsKit);
        var levels = Player.LevelsOf((Kit)Combos.GetLevelKitId()).ToList();
        foreach (var level in levels) Player.SetUnlockState(level, true);
        Settle();
        Assert.False(Combos.SellsKit);
        // The server has to hear of the completed kit before the unlock flags are cleared below;
        // the finished page must then come up without them.
        Combos.Query(_ => { });
        Settle();

        foreach (var level in levels) Player.UnlockKey(level).IsSet = false;
        Open(OverallActivityType.CombosPop);
        Assert.True(Game.Hand.Sight.CanTouch("SeeDetailsBtn"));
    }

    [Fact]
    public void AVideoWhoseStarsTheServerRefusesShowsNone()
    {
        KitSettings.Channel = "cnArm";
        Open(OverallActivityType.CombosPop);
        Click("AdBtn");
        // The line turns bad only after the click on AdBtn, so the refusal meets what is sent once
        // the video has been watched.
        using (new BadLine(Game.App) { Fault = LineFault.Refusal })
        {
            Game.Hand.WatchVideo();
            Settle();
        }

        Assert.False(Ui.IsOpenPanel(GameState.CombosPopAdGetStarsPanel));
        Assert.Contains(Texts.Failure(NetWorkErrorCode.SERVER_ERROR), DialogText);
    }

    [Fact]
    public void TheLastModelLeadsToTheFinishedPageWhenNothingIsLeftToSell()
    {
        Open(OverallActivityType.CombosPop);
        var level = (PuzzleName)Combos.Data!.levelId;
        // With every model unlocked and no items owned, closing the reward must lead to the
        // finished page and not to the one that exchanges leftovers.
        foreach (var model in Player.LevelsOf((Kit)Combos.GetLevelKitId())) Player.SetUnlockState(model, true);
        Ui.ShowUIWithInputData(GameState.CombosPopRewardKitPanel, UIGroup.SECOND, Combos.WonModelOf(level));
        Settle(2);
        Game.Hand.Key(Key.Back);
        Settle();
        Assert.Equal((true, false), (Game.Hand.Sight.CanTouch("SeeDetailsBtn"), Ui.IsOpenPanel(GameState.CombosPopEndExchangePanel)));
    }

    [Fact]
    public void ARunWhoseResultCannotBeSentIsKeptForTheNextVisit()
    {
        // An empty run counts as one whose result is still owed. The tab may not open before it is
        // delivered, and a failed connection, unlike a refusal, must leave it in place.
        Combos.KeepRun(new());
        FailToReachServer(() => Hub.OpenOverallActivityUI(OverallActivityType.CombosPop));
        Settle();
        Assert.Equal((false, true), (Ui.IsOpenPanel(GameState.OverallActivtyBar), Combos.HasOpenRun));
    }

    [Fact]
    public void TheHelpListsTheModelsThatARunCanHave()
    {
        var tables = LocalModelManager.Instance;

        // The runs have the models of the second and the third row, of which the third has only two.
        foreach (var edition in tables.CombosConfig_CombosItemConfig.GetAllBeans()) edition.LevelMaxNum = "2_3";
        // A model id of 0 leaves its place empty, so rows two and three of "2_3" list three and
        // two models.
        tables.CombosConfig_CombosModelPool.GetBeanById(3)!.Model3Id = 0;
        Ui.ShowUI(GameState.CombosPopHelpPanel, UIGroup.SECOND);
        Settle();
        var rows = Ui.GetObjByGameState(GameState.CombosPopHelpPanel)!.GetAllBelow<CombosLevelInfoItem>();
        Assert.Equal([3, 2], rows.Select(row => row.Owner.GetAllBelow<Text>().Count));
    }
}
