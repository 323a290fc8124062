/*
 * Drives the open board by clicks on its named slots, cards and large button, and compares the
 * panels that appear with the state of the tower's manager. Most cases bring the manager into a
 * state first, by tickets, keys or finished stairs, and then let the board react. Settle gives the
 * board time to do so, which matters where it moves up or opens a panel without a click.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Activities;

/// <summary>What the board of a tower does by itself, and at its end.</summary>
public sealed class TowerBoardTests : ClimbTowerScreenTest
{
    [Fact]
    public void AStairThatATicketHasWonLeadsUpWithoutAKeyAtTheNextVisit()
    {
        Tower.ChangeCardVolumeTicket(1);
        Assert.True(Tower.UseCardVolumeTicket());
        Tower.TurnCard(0);
        // The stair is won and its card turned before the board opens, so the move up can only
        // come from the opening itself.
        Open(isWorldTour: false);
        Settle(2);
        Assert.Equal(1, Tower.GetCurrentBattleStairIndex());

        // So does the large button while the board is open.
        Tower.ChangeUpStairKeyCount(-Tower.GetHadKeyCount());
        Assert.True(Tower.UseCardVolumeTicket());
        Tower.TurnCard(Tower.GetAllFragmentByStairIndex(1).IndexOf(LevelRandomTeam.NoCard));
        Click("Start");
        Settle(2);
        // No key was left, so reaching stair 2 without a dialog shows that none was asked for.
        Assert.Equal((2, false), (Tower.GetCurrentBattleStairIndex(), Ui.IsOpenPanel(GameState.CommonDialog)));
    }

    /// <param name="keys">What the player has.</param>
    /// <param name="product">What was bought on the board.</param>
    /// <param name="isOffered">Whether a key is offered then.</param>
    [Theory]
    [InlineData(0, "few diamonds", true)]
    [InlineData(0, "many diamonds", true)]
    [InlineData(1, "many diamonds", false)]
    [InlineData(0, "month card", false)]
    public void NewDiamondsLeadBackToTheOfferOfAKey(int keys, string product, bool isOffered)
    {
        var tower = Open(isWorldTour: false);
        // Adds the difference, so the player has exactly the number of keys that the case names.
        tower.ChangeUpStairKeyCount(keys - tower.GetHadKeyCount());
        PayMgr.Instance.SuccessDialogClosed.Raise(product switch
        {
            "few diamonds" => ProductOrderID.ProductDiamonds1,
            "many diamonds" => ProductOrderID.ProductDiamonds5,
            _ => ProductOrderID.MonthcCardPackageId,
        });
        Settle();
        Assert.Equal(isOffered, Ui.IsOpenPanel(GameState.CommonDialog));
        // The key is only offered; the purchase must not start a level by itself.
        Assert.False(IsInLevel);
    }

    [Fact]
    public void TheModelsOfAStairAreBuiltInTheirOrder()
    {
        var tower = Open(isWorldTour: false);
        var levels = tower.StairDatas[0].Levels;
        tower.SetCurrentBattleStair(0, -1);
        tower.FinishCurrentStairBattleLevel((PuzzleName)levels[0].Id);
        Click("Slot1");
        // The first model is already built, so a click on its slot neither starts it nor
        // complains.
        Assert.Equal((false, false), (IsInLevel, Ui.IsOpenPanel(GameState.ToastPrefab)));
        Click("Slot3");
        // The toast names the model that is next in order: slot 3 was clicked, but levels[1], in
        // slot 2, is still to be built.
        Assert.Equal(Texts.Get(TextId.FinishFirst, LevelNames.Of((PuzzleName)levels[1].Id)), ToastText);
        Click("Slot2");
        Game.App.RunUntil(() => IsInLevel);
    }

    [Fact]
    public void TheLastCardOfATowerWithoutACharacterPresentsNobody()
    {
        var tower = Open(isWorldTour: false);
        var top = tower.StairDatas.Count - 1;
        foreach (var stair in tower.StairDatas.Take(top))
        {
            stair.Finish();
            // The lower stairs get their cards written directly, so that the card clicked below is
            // the last one missing.
            stair.SetRewardFragmentID(LevelRandomTeam.Bomb, 0);
        }

        tower.SetCurrentBattleStair(top, -1);
        tower.FinishStair(top);
        tower.ChangeUpStairKeyCount(1);
        Assert.False(tower.IsFinished());
        // The cards on the board are numbered from 1 and the list from 0, hence the added one.
        Click($"Card{tower.GetAllFragmentByStairIndex(top).IndexOf(LevelRandomTeam.NoCard) + 1}");
        Settle();
        Assert.Equal((true, false), (tower.IsFinished(), Ui.IsOpenPanel(GameState.ClimbTowerAroundWorldToGetPlayerPanel)));
    }

    [Fact]
    public void AFinishedBoardSellsNoKeysAndLeadsToItsKit()
    {
        var tower = Open(isWorldTour: true);
        tower.WinAll();
        tower.ChangeUpStairKeyCount(-tower.GetHadKeyCount());
        // Without keys, these diamonds would bring up the offer of a key on an unfinished tower.
        // Here they must not open the kit either; that takes the click on Start.
        PayMgr.Instance.SuccessDialogClosed.Raise(ProductOrderID.ProductDiamonds5);
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.KitInfoPanel));

        Click("Start");
        Settle();
        Assert.Equal((true, (Kit)tower.GetLevelKitId()), (Ui.IsOpenPanel(GameState.KitInfoPanel), Player.CurrentKit));
    }
}
