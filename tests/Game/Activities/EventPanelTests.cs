/*
 * Opens event panels on a PanelStage in states that are rare in play and reads back what they
 * show. A test puts the state into singletons such as the player's goods or the stairs' ticket
 * counts, or passes it to the panel as input data, lets some frames run, and then compares texts
 * and active flags. Open fetches a panel that is shown through its game state, while the local Row
 * copies a single list row from its prefab without any panel around it.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LostPieces;
using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Panels of events in states that take long to reach in the game.</summary>
public sealed class EventPanelTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void EachFurtherBombOfARideCostsMore()
    {
        // Index pairs each price with its position, which is the number of bombs already survived:
        // 0 costs 10, 1 costs 20, up to 4 for 80. The dialog is hidden after each round so that
        // the next one opens it with the new count.
        foreach (var (times, price) in new[] { "10", "20", "40", "60", "80" }.Index())
        {
            FortuneKeys.Relives.Value = times;
            stage.Panels.ShowUI(GameState.FortuneReliveDialog);
            stage.App.Frames(2);
            Assert.Equal(price, stage.Read(GameState.FortuneReliveDialog, "DiamondTxt"));
            stage.Panels.HideUI(GameState.FortuneReliveDialog);
        }
    }

    /// <summary>
    /// The counts choose the closing paragraph. One kit, several kits with one character, and three
    /// of each have their own; two kits with two characters get the favoured ending, the one case
    /// here that must also contain the wish text.
    /// </summary>
    [Theory]
    [InlineData(1, 1, TextId.GachaRulesOneKit)]
    [InlineData(2, 1, TextId.GachaRulesSomeCharacters)]
    [InlineData(3, 3, TextId.GachaRulesCharacters)]
    [InlineData(2, 2, TextId.GachaRulesFavoured)]
    public void TheGachasRulesFitItsKitsAndCharacters(int kits, int characters, int ending)
    {
        var rare = CharacterDataManager.Instance.AllCharacterDatas.First(each => each.Rarity == CharacterRarityLevel.SSR).Id;
        // The same ids are repeated, so just the lengths of the two lists differ between the
        // cases.
        var rules = GachaRulesText.For([.. Enumerable.Repeat(1, kits)], [.. Enumerable.Repeat(rare, characters)]);
        Assert.EndsWith(Texts.Get(ending), rules);
        Assert.Equal(ending == TextId.GachaRulesFavoured, rules.Contains(Texts.Get(TextId.GachaRulesWish), StringComparison.Ordinal));
    }

    /// <summary>
    /// Each row needs 3, so 2 owned must leave the mark off and 3 must set it. A comparison with
    /// "more than" instead of "at least" would fail the second case.
    /// </summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void ExactlyEnoughIsMarkedAsSuch(int owned, bool isEnough)
    {
        const GoodsType goods = GoodsType.Championships__Material1;
        // Needed before the material row is shown: that row is told only the 3 it needs, while the
        // fragment and the prize below get the owned count as an argument.
        PlayerDataManager.Instance.SetGoods(goods, owned);
        var material = Row<ChampionshipMaterial>("Championships/ChampionshipsExchangePanel");
        material.Show(new() { itemId = (int)goods, itemNum = 3 });
        var fragment = Row<FortuneNeedItem>("Fortune/Parts/Need");
        fragment.Show(new((int)FragmentType.Fortune_Cmn2_Stamp, 3), owned);
        var prize = Row<DrawDetailsItem>("Draws/Details");
        prize.Show(new(GoodsType.Tip, 1), new(0, 0, owned, 3));
        Assert.All([material.Enough, fragment.Done, prize.GotBgImageObj], mark => Assert.Equal(isEnough, mark.ActiveSelf));

        // The component may sit on an inactive object of the prefab, hence the search with
        // inactive ones.
        T Row<T>(string template) where T : Component => Resources.Load<SceneObject>($"prefab/UI/Activity/{template}")!
            .Copy(stage.Panels.UiCanvasList[0].Owner).GetBelow<T>(withInactive: true)!;
    }

    [Fact]
    public void TheLastKeyOfADayIsSoldAndThenNone()
    {
        StairActivity lost = ClimbTowerLostPiecesActivityManager.Instance, troy = UpStairTroyActivityManager.Instance;
        // Leaves exactly one key for today. The first round below must still sell it; the count
        // added at the end of that round reaches the daily maximum, so the second round finds both
        // shops sold out.
        foreach (var stairs in new[] { lost, troy }) stairs.AddTodayBuyTicketCount(stairs.MaxBuyTicketCountEveryDay() - 1);
        foreach (var isSold in new[] { true, false })
        {
            var key = Open<LostPiecesBuyKeyPanel>(GameState.LostPiecesBuyKeyPanel);
            // This panel swaps its choice for an OK button when sold out, whereas the Troy dialog
            // is checked only for the loss of its buy button.
            Assert.Equal((isSold, !isSold), (key.Choice.ActiveSelf, key.OkBtn.ActiveSelf));
            Assert.Equal(isSold, Open<StairKeyExchange>(GameState.TroyExChangeKeyDialog).BuyBtn.ActiveSelf);
            stage.Panels.HideAllUI();
            foreach (var stairs in new[] { lost, troy }) stairs.AddTodayBuyTicketCount(1);
        }
    }

    [Theory]
    [InlineData(CombosGiftType.None, TextId.DialogOk)]
    [InlineData(CombosGiftType.Coins, TextId.CombosNoGift)]
    public void TheMonthCardAddsToTheItemsOfARun(CombosGiftType gift, int button)
    {
        // The counter must show the sum of both lists for the same item: 12 + 6 = 18. The gift
        // type matters only to the decline button, which says OK when there is no gift to turn
        // down.
        var run = new CombosPopResultsSyncData
        {
            basePops = [new(PopItemsType.Like, 12)],
            vipPops = [new(PopItemsType.Like, 6)],
            giftData = new() { giftType = gift },
        };
        stage.Panels.ShowUIWithInputData(GameState.CombosPopResultPanel, UIGroup.SECOND, run);
        stage.App.Run(3);
        var result = stage.Panels.GetObjByGameState(GameState.CombosPopResultPanel)!;
        Assert.Equal("18", result.GetAllBelow<ComboCounter>().Find(counter => counter.Type == PopItemsType.Like)!.Count.Text);
        Assert.Equal(Texts.Get(button), result.Get<CombosPopResultPanel>()!.DeclineText.Text);
    }

    [Fact]
    public void ChampionshipBoxesAreOpenedOneAfterTheOther()
    {
        const GameState panel = GameState.ChampionshipsBoxRewardPanel;
        var closed = 0;
        List<CBagItem> material = [new() { itemId = (int)GoodsType.Championships__Material1, itemNum = 2 }];
        var won = new ChampionshipBoxes([new(1, material), new(2, material)], () => closed++);
        stage.Panels.ShowUIWithInputData(panel, UIGroup.SECOND, won);
        stage.App.Run(0.5f);
        var boxes = stage.Panels.GetObjByGameState(panel)!.Get<ChampionshipsBoxRewardPanel>()!;
        // The number is read before each tap and still includes the box about to be opened: 2,
        // then 1. Right after the tap the picture is still the closed one; it changes while the
        // app runs on.
        foreach (var left in new[] { "2", "1" })
        {
            Assert.Equal(left, boxes.LeftText.Text);
            stage.Hand.Click("Box");
            Assert.Equal(boxes.Closed, boxes.Box.Sprite);
            stage.App.Run(1);
            Assert.Equal(boxes.Open, boxes.Box.Sprite);
        }

        stage.App.Run(2);
        // Two boxes with 2 of the same material are merged into a single entry of 4.
        Assert.Equal("×4", Assert.Single(boxes.Summary.GetAllBelow<CommonRewardInfoItem>()).RewardNumText.Text);
        stage.Hand.Click("ConfirmBtn");
        // The callback must have run once for the whole set, not once per box.
        Assert.Equal((false, 1), (stage.Panels.IsOpenPanel(panel), closed));
    }

    private T Open<T>(GameState state) where T : Component
    {
        stage.Panels.ShowUI(state, UIGroup.SECOND);
        stage.App.Frames(2);
        return stage.Panels.GetObjByGameState(state)!.Get<T>()!;
    }
}
