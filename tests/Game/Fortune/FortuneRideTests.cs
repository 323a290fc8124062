/*
 * Follows rides through draws, kills, restarts and revivals, and checks the odds and guarantees
 * behind their rewards. Ride starts or resumes one and draws a number of floors; what it wins
 * waits in the reward cache until TowerQuit, or a restart after the top, moves fragments to the
 * storage and pieces to the character. Plans from FortuneHierarchyManager take chance out where a
 * test needs a certain bomb or none. The last tests ask the bomb chance and the simulation
 * directly, without a ride.
 */
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Fortune;

public sealed class FortuneRideTests : FortuneTest
{
    private const int Top = FortuneTowerData.TopFloor;

    private static int Pieces => Tower.Character!.GetHadPieceCount(CharacterForm.First);

    [Fact]
    public void ARideToTheTopBringsAModelAndFillsTheStorageOnce()
    {
        var model = Tower.ModelHandler.Next!.Level;
        Ride(Top);
        Assert.Equal(model, Tower.TopPrize!.Model);
        Assert.True(Player.GetIsUnlocked(model));
        // Taken before the kill, as the cache is empty once the restart has collected the ride.
        var won = Tower.GetRewardCache();
        Assert.NotEmpty(won);

        Game.KillHere();
        Game.Restart();
        Settle();
        Assert.Empty(Tower.GetRewardCache());
        Assert.Equal(won.Where(IsFragment), Tower.GetRewardStorage());
        // Pieces of the character do not go to the storage but are counted with the character, so
        // the winnings are checked in two halves.
        Assert.Equal(won.Where(entry => !IsFragment(entry)).Sum(entry => entry.Value), Pieces);

        // A second start finds the ride already paid and must not add its rewards again.
        Game.Restart();
        Settle();
        Assert.Equal(won.Where(IsFragment), Tower.GetRewardStorage());
    }

    [Fact]
    public void AKillBeforeTheTopsModelWasGivenDoesNotCostIt()
    {
        var model = Tower.ModelHandler.Next!.Level;
        Ride(Top);
        // Taking the model back imitates a kill after the top was reached but before the model was
        // saved.
        Player.SetUnlockState(model, false);
        Game.KillHere();
        Game.Restart();
        Settle();
        Assert.True(Player.GetIsUnlocked(model));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AfterAKillTheRideWaitsOnItsFloorWithItsRewards(bool isOnBomb)
    {
        PlanBombOnFloorSeven();
        // Six draws end on floor 6 counted from 0, which is the seventh floor of the plan, where
        // the bomb lies.
        Ride(6);
        var won = Tower.GetRewardCache();
        // The result is indexed by card, so the chosen card 2 is read at place 2.
        if (isOnBomb) Assert.True(Tower.FloorDrawCard(2)[2].IsBomb);

        Game.KillHere();
        Game.Restart();
        Settle();
        Assert.Equal((true, isOnBomb, 6), (Tower.HasOpenRide, Tower.IsGotBomb, Tower.GetCurFloorId()));
        Assert.Equal(won, Tower.GetRewardCache());
        // The ride is only waiting, so nothing may be paid yet; otherwise its end would pay it
        // twice.
        Assert.Empty(Tower.GetRewardStorage());

        Tower.TowerStart();
        if (isOnBomb)
        {
            Tower.FloorRelive(EFortuneReliveType.Common);
            // The plan is sent again after the restart and still asks for a bomb here. That none
            // comes shows that a revival protects the floor it happened on.
            PlanBombOnFloorSeven();
            Assert.False(Tower.FloorDrawCard(0)[0].IsBomb);
        }

        Tower.TowerQuit(isGiveUp: false);
        // At least, not exactly, because the floor drawn after a revival may add to the same
        // fragment. Pieces are passed over, as they go to the character.
        Assert.True(won.All(entry => !IsFragment(entry) || Tower.GetRewardStorage()[entry.Key] >= entry.Value));
    }

    /// <summary>
    /// Raising the ride number puts the save one ride ahead of the floors on this device. Loading
    /// must not mark that ride as collected, since a collected ride is not paid any more.
    /// </summary>
    [Fact]
    public void ALoginOnAnotherDeviceLeavesTheWaitingRideUncollected()
    {
        // The save counts the ride, and its floors are on the first device.
        FortuneKeys.Rides.Value++;
        Tower.ResetDataFromServer();
        Assert.False(Tower.RewardHandler.IsCollected);
    }

    /// <param name="owned">How many of the rarest fragment the player has; each of the next two models costs one.</param>
    /// <param name="isGiven">Whether the next safe floor gives it.</param>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void ASafeFloorGivesTheRarestFragmentToWhomLacksOnlyThat(int owned, bool isGiven)
    {
        const int Rarest = (int)FragmentType.Fortune_Special_RareFrag;
        // Stocks what the locked models need except the rarest fragment, so that it alone stands
        // between the player and a model.
        foreach (var need in Tower.ModelHandler.LockedModels.SelectMany(model => model.FragList).Where(need => need.ItemId != Rarest))
            Tower.AddStorage(need.ItemId, need.ItemCount);
        if (owned > 0) Tower.AddStorage(Rarest, owned);
        FortuneHierarchyManager.Instance.Apply(new() { fortuneFloorCfgGPConfig = new(1, _ => TowerFloorFlag.GiveFragment) });
        Ride(FortuneTowerData.FloorsToSafety);
        // With one in stock the next model can already be had, so the help stops even though the
        // model after it lacks one.
        Assert.Equal(isGiven, Tower.GetRewardCache().ContainsKey(Rarest));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void TheTaskToFinishTheTowerIsDoneWithTheLastModelIfARideHasWonIt(bool isAtTop, int count)
    {
        var tasks = DailyTaskDataModule.Instance;
        var activity = (int)DailyTaskActivityType.Fortune;
        // Sets up a single task, to complete this activity, whose progress is read before each
        // model and after the last.
        tasks.OnRefreshData([new() { Id = 1, TypeID = (int)DailyTaskType.CompleteActivity, TypeParameter = $"{activity}" }]);
        foreach (var model in Tower.ModelHandler.Models)
        {
            Assert.Equal(0, tasks.GetTaskData(1)!.GetProgress());
            // Only the way of getting the model differs between the rows: a win at the top counts
            // for the task, a trade for fragments does not.
            if (isAtTop) Tower.ModelHandler.ForceUnlockModel(model.Level);
            else Trade(model);
            Assert.True(model.IsUnlocked);
        }

        Assert.Equal(count, tasks.GetTaskData(1)!.GetProgress());

        static void Trade(FortuneModelData model)
        {
            // The first attempt has no fragments and must fail. The second has exactly the price,
            // so nothing may be left afterwards.
            Assert.False(Tower.ModelHandler.UnlockModel(model.Level));
            foreach (var need in model.FragList) Tower.AddStorage(need.ItemId, need.ItemCount);
            Assert.True(Tower.ModelHandler.UnlockModel(model.Level));
            Assert.DoesNotContain(Tower.GetRewardStorage(), item => item.Value > 0);
        }
    }

    [Fact]
    public void AfterFifteenRidesWithoutAPieceOfTheCharacterTheNextBringsSome()
    {
        // Fifteen rides without a piece are written directly instead of being played. The next one
        // must bring a piece by its first safe floor, and ending it sets the count back to 0.
        FortuneKeys.RidesWithoutPiece.Value = 15;
        Ride(FortuneTowerData.FloorsToSafety);
        Assert.Contains(Tower.GetRewardCache().Keys, FragmentManager.Instance.IsCharacterFrag);
        Tower.TowerQuit(isGiveUp: false);

        // A second call, as of a hasty tap, counts no ride without pieces.
        Tower.TowerQuit(isGiveUp: false);
        Assert.Equal(0, FortuneKeys.RidesWithoutPiece.Value);
    }

    [Fact]
    public void LuckGrowsWithTheDaysAwayAndFallsAfterFloorsWithoutABomb()
    {
        Tower.SkipGuide();
        FortuneHierarchyManager.Instance.Apply(new() { fortuneFloorCfgGPConfig = new(1, _ => TowerFloorFlag.NotBoom) });
        (int DaysAway, int Floors, float Luck)[] rides = [(0, 3, 30), (1, 3, 30), (2, 3, 31), (3, 3, 33), (0, 8, 32), (0, 10, 31)];
        // Luck carries over from ride to ride. Days away beyond the first add one each, so three
        // days lift 31 to 33. Three floors are too few to cost anything, while eight or ten
        // without a bomb cost one.
        foreach (var (daysAway, floors, luck) in rides)
        {
            // Counted from the clock as the previous ride left it, so the days are those since
            // that ride.
            SkipTo(TimeManager.Now.AddDays(daysAway));
            Ride(floors);
            Tower.TowerQuit(isGiveUp: false);
            Assert.Equal(luck, Tower.GetLuckyRate());
        }
    }

    [Fact]
    public void BombsComeMoreOftenToTheUnluckyAndHigherUp()
    {
        // Counted from 1, as Rise is called: the chance after the floor below and after the safe
        // floor is the same, and it climbs again from the next.
        const int SafeFloor = 9;
        var percent = PercentAt(SafeFloor - 1);
        var (unlucky, lucky) = (PercentAt(SafeFloor - 1, luck: 25), PercentAt(SafeFloor - 1, luck: 35));
        // Both lucks lie 5 away from the usual 30, so the two differences can be compared
        // directly.
        Assert.True(unlucky > percent && percent > lucky);

        // Good luck helps much less than bad luck harms.
        Assert.True(unlucky - percent > 10 * (percent - lucky));
        Assert.Equal(percent, PercentAt(SafeFloor));
        Assert.True(PercentAt(SafeFloor + 1) > percent);

        static float PercentAt(int top, float luck = 30)
        {
            var chance = new FortuneBombChance();
            chance.Start(null, luck);
            // The chance builds up floor by floor, so the floors must be passed in order from the
            // first.
            for (var floor = 1; floor <= top; floor++) chance.Rise(floor);
            return chance.Percent;
        }
    }

    [Fact]
    public void AKitCostsAboutSixteenRidesOfFiveFloors()
    {
        // One simulated kit varies a good deal. The mean of 60 varies about eight times less,
        // which allows the narrow range below.
        var rides = Enumerable.Range(0, 60).Select(_ => FortuneRobot.Simulate().Rides).ToList();
        Assert.InRange(rides.Average(), 14, 18);
    }

    private static void PlanBombOnFloorSeven()
    {
        Tower.SkipGuide();
        // Plan floors count from 1, so this bomb is met by the seventh draw, after Ride(6).
        FortuneHierarchyManager.Instance.Apply(new()
        {
            fortuneFloorCfgGPConfig = new(1, floor => floor == 7 ? TowerFloorFlag.Boom : TowerFloorFlag.NotBoom),
        });
    }

    /// <summary>
    /// Whatever is not a piece of the character counts as a fragment.
    /// </summary>
    private static bool IsFragment(KeyValuePair<int, int> entry) => !FragmentManager.Instance.IsCharacterFrag(entry.Key);

    private static void Ride(int floors)
    {
        Tower.TowerStart();
        // The cards are taken in turn, 0 to 3 and again from 0.
        for (var floor = 0; floor < floors; floor++) Tower.FloorDrawCard(floor % 4);
        // A bomb would hold the ride back, so an unexpected one is reported here and not by a
        // puzzling result later.
        Assert.Equal(floors, Tower.GetCurFloorId());
    }
}
