/*
 * Visits other players from the daily tasks, leaves by either button and checks which screen
 * follows. Afterwards the tests go to the player's own island and leave it, to show that nothing
 * of the visit still decides where its back button leads. VisitFromTasks needs the task panel as
 * its starting point and opens it itself.
 */
using Brenvale.Engine;
using Brenvale.Game.Pets;
using Brenvale.Game.Profile;
using Brenvale.Game.Tests.Home;

namespace Brenvale.Game.Tests.Pets;

/// <summary>Visits to other players, after which the own island still leads home.</summary>
public sealed class PetHomeVisitTests : HomeTest
{
    private const string IslandOwner = "9", WorldOwner = "3";

    [Theory]
    [InlineData("TopInfo/BackBtn", true)]
    [InlineData("HomeBtn", false)]
    public void AVisitedIslandIsLeftForGood(string wayOut, bool isBackToTasks)
    {
        VisitFromTasks(IslandOwner);
        Assert.True(PetHomeManager.Instance.IsVisit);
        Click(wayOut);
        Assert.Equal(isBackToTasks, Ui.IsShown(GameState.DailyTaskPanel));
        // After HomeBtn the panel is already gone, but hiding it here lets both cases go on from
        // the same screen.
        Ui.HideUI(GameState.DailyTaskPanel);

        // The trip to the festival sets a special way out. Leaving the island once more shows that
        // it was used up, and the last visit shows that islands can still be visited.
        GoFromOwnIslandToTheFestival();
        LeaveOwnIsland();
        VisitFromTasks(IslandOwner);
    }

    [Fact]
    public void AVisitedWorldIsLeftForHomeOrForTheTasks()
    {
        VisitFromTasks(WorldOwner);
        Click("HomeBtn");
        Assert.False(Ui.IsShown(GameState.DailyTaskPanel));
        VisitFromTasks(WorldOwner);
        Click("TopInfo/BackBtn");
        Assert.True(Ui.IsShown(GameState.DailyTaskPanel));
        Ui.HideUI(GameState.DailyTaskPanel);

        LeaveOwnIsland();
    }

    private void VisitFromTasks(string player)
    {
        Ui.ShowUI(GameState.DailyTaskPanel);
        OtherPlayerDataManager.Instance.ShowOtherPlayerInfo(player);
        // The other player's data has to arrive before the panel opens, so this waits for the
        // panel instead of a fixed time.
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.OtherPlayerWorldPanel));
        Settle();
    }

    private void LeaveOwnIsland()
    {
        PetHomeManager.Instance.LoadPetHomeScene(HomeJumpToScene.None);
        Settle();
        Click("TopContentObj/BackBtn");
        // Being touchable proves more than being there: no other screen may cover the main page.
        Assert.True(Game.Hand.Sight.CanTouch("mainPageBtn"));
    }

    /// <summary>Some plans of the island can be had there.</summary>
    private void GoFromOwnIslandToTheFestival()
    {
        PetHomeManager.Instance.LoadPetHomeScene(HomeJumpToScene.None);
        Settle();
        // Set once the island stands, this makes the same back button lead to the festival. The
        // test doesn't reset it.
        PetHomeManager.Instance.JumpFunctionType = PetHomeJumpFuncType.Festival;
        Click("TopContentObj/BackBtn");
        Assert.True(Ui.IsShown(GameState.FestivalMainPanel));
    }
}
