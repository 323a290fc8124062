using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Characters;
using Brenvale.Game.Player;
using Brenvale.Game.Tests.Activities;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Fortune;

public sealed class FortuneRideTests : ActivityTest
{
    private const int Top = FortuneTowerData.TopFloor;

    public FortuneRideTests()
    {
        Run(ActivityOpenStateType.Fortune);
        Unlock(FunctionIdType.Fortune);
    }

    private static FortuneManager Tower => FortuneManager.Instance;

    [Fact]
    public void ARideToTheTopBringsAModelAndFillsTheStorageOnce()
    {
        var model = Tower.ModelHandler.Next!.Level;
        Ride(Top);
        Assert.Equal(model, Tower.TopPrize!.Model);
        Assert.True(Player.GetIsUnLock(model));
        var won = Tower.GetRewardCache();
        Assert.NotEmpty(won);

        Game.KillHere();
        Game.Restart();
        Settle();
        Assert.Empty(Tower.GetRewardCache());
        Assert.Equal(won.Where(IsFragment), Tower.GetRewardStorage());
        Assert.Equal(won.Where(entry => !IsFragment(entry)).Sum(entry => entry.Value), Pieces);

        Game.Restart();
        Settle();
        Assert.Equal(won.Where(IsFragment), Tower.GetRewardStorage());
    }

    [Fact]
    public void AKitCostsAboutSixteenRidesOfFiveFloors()
    {
        var rides = Enumerable.Range(0, 60).Select(_ => FortuneRobot.Simulate().Rides).ToList();
        Assert.InRange(rides.Average(), 14, 18);
    }

    private static int Pieces => Tower.Charactor!.GetHadPieceCount(CharactorLevel.First);

    private static bool IsFragment(KeyValuePair<int, int> entry) => !FragmentManager.Instance.IsCharactorFrag(entry.Key);

    private static void Ride(int floors)
    {
        Tower.TowerStart();
        for (var floor = 0; floor < floors; floor++) Tower.FloorDrawCard(floor % 4);
        Assert.Equal(floors, Tower.GetCurFloorId());
    }
}
