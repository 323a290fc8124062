using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Player;
using Brenvale.Game.Puzzle;
using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Activities;

public sealed class TieInTests : ActivityTest
{
    [Fact]
    public void TheTieInsHaveABarOfTheirOwn()
    {
        new TieInDebugOptions().ShowTieIns();
        Settle(3);

        var tabs = Ui.GetObjByGameState(GameState.OverallActivtyBar)!.GetAllBelow<ActivityTab>();
        Assert.Equal([OverallActivityType.Tamberlo, OverallActivityType.EntityModel], tabs.Select(tab => tab.Activity.Kind));
        Assert.False(TamberloManager.Instance.IsShowRedPoint());

        Click(tabs[1].Name);
        Assert.False(Game.Hand.Sight.CanTouch("joinBtnObj"));
        Click("ShopBtn");
        Assert.True(Ui.IsOpenPanel(GameState.EntityModelInfoPanel));
        Assert.False(EntityModelManager.Instance.IsShowRedPoint());
    }

    [Fact]
    public void TheSecondTieInGreetsOnceAndThenWaitsForMoreLevels()
    {
        var tieIn = TamberloManager.Instance;
        Assert.False(tieIn.IsShowEntityModelPopPanel());

        tieIn.IsSwitchedOn = true;
        Player.SetLevelCompleteCount(4);
        Assert.True(tieIn.IsShowEntityModelPopPanel());
        Assert.False(tieIn.IsShowEntityModelPopPanel());

        AttributionKeys.FinishesToday.Value += 3;
        Assert.True(tieIn.IsShowEntityModelPopPanel());
        AttributionKeys.FinishesToday.Value += 5;
        Assert.False(tieIn.IsShowEntityModelPopPanel());
    }

    [Fact]
    public void TheFirstTieInsLevelReturnsToItsTabAndCanBeReplayed()
    {
        OpenFirstTieIn();
        Click("joinBtnObj");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.BattleUI));
        Player.SetFinishStatus(PuzzleName.Morrowfen, true);
        PuzzleManager.Instance.ExitBattle();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.OverallActivtyBar));
        Settle();
        Assert.Equal(OverallActivityType.EntityModel, Hub.CurrentActivityType);

        Player.SetPuzzleProgress(PuzzleName.Morrowfen, "A01");
        Click("replayBtnObj", "YesBtnObj");
        Assert.True(PuzzleManager.Instance.isEnterBattle);
        Assert.False(Player.IsHaveProgress(PuzzleName.Morrowfen));
    }

    [Fact]
    public void TheRedeemButtonLeadsToTheSettings()
    {
        new TieInDebugOptions { TieInHiddenButtons = true }.ShowTamberloPopUp();
        Settle();
        Click("ExchangeBtn");
        Assert.False(Ui.IsOpenPanel(GameState.TamberloPopPanel));
        Assert.True(Ui.IsOpenPanel(GameState.Setting));
    }

    [Fact]
    public void EachLineKnowsOnlyTheModelOfItsOwnLevel()
    {
        Assert.Equal(2, TamberloManager.Instance.GetEntityModelData(PuzzleName.Tamberlo)!.Id);
        Assert.Null(TamberloManager.Instance.GetEntityModelData(PuzzleName.Morrowfen));
    }

    private void OpenFirstTieIn()
    {
        Assert.False(Game.Hand.Sight.CanTouch("EntityModelEnter"));
        new TieInDebugOptions().TieInHiddenButtons = true;
        Settle();
        Click("EntityModelEnter", $"Toggle_Item_{Hub.GetOverallActivitySortID(OverallActivityType.EntityModel)}");
    }
}
