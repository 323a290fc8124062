/*
 * Checks where a task of the pass takes a player who still lacks something for it. The constructor
 * opens the island and finishes its guide, and a test then takes one of these away or changes the
 * pets. Follow builds a task of the given type, sends it through PassTaskRoutes and waits, after
 * which the tests look at the panel or dialog that came up.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Pets;

/// <summary>Where the tasks of the island's pass lead players who can't do them at once.</summary>
public sealed class PassTaskWayTests : HomeTest
{
    public PassTaskWayTests()
    {
        Progression.Unlock(FunctionIdType.PetHome);
        GuideHelper.Instance.ForceFinishModule(GuideIdType.PetHome, true);
    }

    [Fact]
    public void ATaskWaitsForTheIslandToOpen()
    {
        // A count of 1 closes the island again, although the constructor has just unlocked it.
        Player.FirstWorldLevelCompleteCount = 1;
        Follow(PetHomeBattleTaskType.OpenBoxTimes);
        Assert.Contains(Texts.Get(TextId.PetHomeLocked), DialogText, StringComparison.Ordinal);
        // The first dialog is closed so that the second task has to open its own.
        Click("YesBtnObj");
        Follow(PetHomeBattleTaskType.SendToSpecificPet);
        Assert.Contains(Texts.Get(TextId.PetHomeLocked), DialogText, StringComparison.Ordinal);
    }

    [Fact]
    public void AGiftForAPetThatIsStillAwayLeadsToTheListOfPets()
    {
        Follow(PetHomeBattleTaskType.SendToSpecificPet);
        Assert.True(Ui.IsOpenPanel(GameState.PetListPanel));
    }

    [Fact]
    public void ANewcomerMeetsTheIslandFirst()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.PetHome, false);
        // The pet matters: without one this task would lead to the island anyway, and the test
        // would say nothing about the unfinished guide.
        PetDataManager.Instance.UpdatePetDataFromServer([new() { petId = (int)PetEnum.CangShu, unlockState = 1 }]);
        Follow(PetHomeBattleTaskType.DailySendPetGift);
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.PetHomeOperatorUI), Ui.IsOpenPanel(GameState.PetDetailsPanel)));
    }

    [Theory]
    [InlineData(PetHomeBattleTaskType.DailySendPetGift)]
    [InlineData(PetHomeBattleTaskType.GetDecorateCount)]
    public void WithoutAPetOrADecorationToWinATaskLeadsToTheIsland(PetHomeBattleTaskType type)
    {
        PetDataManager.Instance.ClearSimplePetDatas();
        Follow(type);
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.PetHomeOperatorUI), Ui.IsOpenPanel(GameState.PetListPanel)));
    }

    /// <summary>
    /// TaskVar names the pet that a gift for a specific pet is meant for; the tests do not hand
    /// that pet to the player.
    /// </summary>
    private void Follow(PetHomeBattleTaskType type)
    {
        var row = new IslandBPConfig_islandBPTaskData { TaskType = (int)type, TaskVar = (int)PetEnum.KeJi };
        PassTaskRoutes.Follow(new(row, new()));
        Settle(2);
    }
}
