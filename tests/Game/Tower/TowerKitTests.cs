/*
 * Checks two ways around the towers by clicking through the real screens. One leads from a locked
 * model of the towers' kit to the choice of towers; the other plays a property tower's floor and
 * takes its reward after ads have been removed. Both depend on the tower being open first, by the
 * debug options or by skipping days.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Kits;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Tower;

/// <summary>The ways from the models of the Sky Tower's kit to the towers, and from a property tower back to the choice.</summary>
public sealed class TowerKitTests : TowerTest
{
    [Fact]
    public void AModelOfTheTowersKitLeadsToTheTowers()
    {
        new TowerDebugOptions().UnlockTowers();
        var (player, ui, kit) = (PlayerDataManager.Instance, UIManager.Instance, (Kit)Towers.GetLevelKitId());
        var level = player.LevelsOf(kit).First(level => !player.GetIsUnlocked(level));
        // Single also asserts that exactly one of the model's ways bears the Sky Tower's name.
        var way = PuzzleWays.To(level).Single(way => way.Name == Texts.Get(TextId.SkyTower));

        player.CurrentKit = kit;
        ui.ShowUI(GameState.KitInfoPanel);
        Game.App.Run(1);
        Hand.Drag(new Vector2(270, 400), new Vector2(270, 800), 0.2f);
        Game.App.Run(1);
        Hand.Click($"{level}");
        Game.App.Run(1);
        Hand.Click("YesBtnObj");
        Game.App.Run(1);
        Assert.Equal((false, true), (ui.IsOpenPanel(GameState.KitInfoPanel), ui.IsOpenPanel(GameState.ExplorePanel)));

        way.Go();
        Game.App.Run(1);
        Assert.True(ui.IsOpenPanel(GameState.TowerSelectPanel));
    }

    [Fact]
    public void WhoHasBoughtNoAdsComesStraightBackFromAPropertyTowersFloor()
    {
        const TowerAttributeValue Science = TowerAttributeValue.KJ;
        SkipUntilOpen(Science);
        // Channel and purchase are set before the tower is entered, so that the whole visit runs
        // under them.
        KitSettings.Channel = "cnArm";
        PlayerDataManager.Instance.SetBuyRemoveAdNum(1);
        Enter(Science);
        Hand.Click("StartBtn");
        Game.App.RunUntilIdle();
        Hand.Click("ContinueBtn");
        StartWithThree();
        new LevelHand(Game.App, Hand).FinishLevel();
        // Counted after the level and before the reward, so that only the reward can account for
        // the increase.
        var coins = Owned(GoodsType.Coin);
        TakeReward();
        Assert.True(Owned(GoodsType.Coin) > coins);
    }
}
