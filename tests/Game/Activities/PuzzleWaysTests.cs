/*
 * Checks where players are sent for a model they lack, and when an event counts as a way to get
 * one. PuzzleWays.Find is asked with a PuzzleGetType that names a model, city, play mode and kit,
 * and answers null when there is no such way. Other tests cover what the events themselves say:
 * which kits they have, and whether their tasks are shown. All start from a running championship
 * with its page open, which the constructor prepares.
 */
using Brenvale.Game.Activities.AdventureBoard;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class PuzzleWaysTests : ActivityTest
{
    public PuzzleWaysTests()
        : base(PlayerStage.Rich)
    {
        // The function is unlocked first, then the round starts, and only then is the page opened.
        Unlock(FunctionIdType.Championships);
        StartRound(ActivityOpenStateType.Championships);
        Open(OverallActivityType.Championships);
    }

    /// <param name="place">Where the second way leads.</param>
    [Theory]
    [InlineData(PuzzleName.LondonPlayhouse, GameState.MainUI)]
    [InlineData(PuzzleName.KochiSnakeBoat, GameState.SecondWorldPanel)]
    [InlineData(PuzzleName.WindmillVillageSawmill, GameState.KitInfoPanel)]
    [InlineData(PuzzleName.MarsColonyOxygenGarden, GameState.StorePanel)]
    [InlineData(PuzzleName.CleopatraMainGate, GameState.DailyGachaPanel)]
    public void AModelCanBeBoughtOrGotInItsOwnPlace(PuzzleName model, GameState place)
    {
        Ui.ShowUIWithInputData(GameState.PuzzleHowToGetNeedDialog, UIGroup.SECOND, model);
        Settle();
        // The dialog has a button for each way; index 1 is the second, whose target the row names.
        Game.Hand.Click(Game.Hand.Sight.FindAll("GoBtn")[1]);
        Settle();
        Assert.True(Ui.IsOpenPanel(place));
        Assert.False(Ui.IsOpenPanel(GameState.PuzzleHowToGetNeedDialog));
    }

    [Fact]
    public void AnEventIsAWayToTheModelsOfItsKitWhileItRuns()
    {
        var hunt = TreasureHuntManager.Instance;
        // Model and city are left as None, so that only the play mode and the kit can decide.
        var way = new PuzzleGetType(PuzzleName.None, City.None, PlayMode.PlayMode_TreasureHunt, (Kit)hunt.GetLevelKitId());
        Assert.True(hunt.IsActivated());
        Assert.NotNull(PuzzleWays.Find(way));
        // Only the kit differs, which shows that a running event is no way to models of a foreign
        // kit.
        Assert.Null(PuzzleWays.Find(way with { Kit = Kit.Showa }));
        SkipTo(hunt.EndDate.AddHours(1));
        Assert.Null(PuzzleWays.Find(way));
    }

    [Fact]
    public void AnEventHasTheKitsOfAllItsEditions()
    {
        CalendarActivity[] events = [ChampionshipsManager.Instance, CombosPopManager.Instance, AdventureManager.Instance];
        // Showa stands for a kit that none of the three events has.
        foreach (var activity in events)
            Assert.Equal((true, false), (activity.HasKit((Kit)activity.GetLevelKitId()), activity.HasKit(Kit.Showa)));
    }

    /// <param name="missing">How many models the player lacks for the entrances of the two events.</param>
    /// <param name="isShown">Whether there are tasks for them.</param>
    [Theory]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void TheTasksOfAnEventComeWithItsEntrance(int missing, bool isShown)
    {
        foreach (var (activity, models) in new (ITaskActivity, int)[]
        {
            (CombosPopManager.Instance, OverallActivityEntrance.Models), (GachaManager.Instance, GachaEntrance.Models),
        })
        {
            // Each event has its own threshold. One model below it hides the tasks, and exactly
            // reaching it shows them.
            Player.FinishLevelNum = models - missing;
            Assert.Equal(isShown, activity.ShowsTask(isWaiting: false, isStarted: true));
            // An event that has not started shows no tasks, whether or not the entrance is
            // reached.
            Assert.False(activity.ShowsTask(isWaiting: false, isStarted: false));
        }
    }

    /// <summary>A free model of the second world comes with its city, unless a pack has brought it before.</summary>
    [Fact]
    public void AModelOfAClosedCityWaitsForItsCityOrAPack()
    {
        var model = PuzzleName.KochiHouseboat;
        // The closed city is the precondition: without it, the model would not have to wait.
        Assert.False(SecondWorldManager.Instance.GetCityCanUnlock((int)Player.GetPuzzleCity(model)));
        Assert.False(ChampionshipModels.IsOwned(model));
        Assert.Equal((true, false), (IsInPack(model), IsInPack(PuzzleName.Windmill)));
        // Unlocks the model as a pack would, while its city is still closed.
        Player.SetUnlockState(model, true);
        Assert.True(ChampionshipModels.IsOwned(model));

        static bool IsInPack(PuzzleName level) =>
            PuzzleWays.Find(new(level, City.None, PlayMode.PlayMode_Championships, Kit.None)) is not null;
    }
}
