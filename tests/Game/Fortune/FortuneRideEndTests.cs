/*
 * Plays rides by calling the manager directly, without screens, to check luck and prizes at the
 * top and the stored rides that must not be resumed or paid. A ride goes through TowerStart,
 * repeated FloorDrawCard and TowerQuit, with FloorRelive after a bomb. The stored-ride tests write
 * to FortuneKeys behind the manager's back and then load again.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Fortune;

/// <summary>What a ride to the top brings, and stored rides that can't go on.</summary>
public sealed class FortuneRideEndTests : FortuneTest
{
    private const int Top = FortuneTowerData.TopFloor;

    /// <param name="bombs">The floors with a bomb, from 0. Floor 18 belongs to no part.</param>
    /// <param name="before">The player's luck, from 25 to 35; a low number makes bombs likely.</param>
    /// <param name="after">The same after the ride.</param>
    [Theory]
    [InlineData("", 30, 27)]
    [InlineData("8", 30, 28)]
    [InlineData("10 13 18", 30, 29)]
    [InlineData("15 16 17", 30, 30)]
    [InlineData("", 25, 25)]
    [InlineData("5 6 7 8 10 11 12 13 15 16 17", 33, 35)]
    public void SeveralBombsInAPartOfTheRideBringLuckAndNoneCostSome(string bombs, float before, float after)
    {
        Tower.SkipGuide();
        FortuneKeys.Luck.Value = before;
        // The rows separate floors by spaces and IdList by underscores; the row "" must give an
        // empty set.
        var planned = IdList.Parse(bombs.Replace(' ', '_')).ToHashSet();
        // The plan counts floors from 1 and the rows from 0, so row "8" sets the bomb on the
        // plan's floor 9. The others are NotBoom, which leaves no bomb to chance.
        FortuneHierarchyManager.Instance.Apply(new()
        {
            fortuneFloorCfgGPConfig = new(1, floor => planned.Contains(floor - 1) ? TowerFloorFlag.Boom : TowerFloorFlag.NotBoom),
        });
        Tower.TowerStart();
        while (Tower.GetCurFloorId() < Top)
        {
            // Read before the draw, because a safe card moves the ride on to the next floor.
            var floor = Tower.GetCurFloorId();
            if (!Tower.FloorDrawCard(0)[0].IsBomb) continue;

            // Remove succeeds once for a floor, so this fails on an unplanned bomb and on a second
            // one after the revival.
            Assert.True(planned.Remove(floor));
            // On a bomb no other card can be drawn until the ride is revived.
            Assert.Empty(Tower.FloorDrawCard(1));
            Tower.FloorRelive(EFortuneReliveType.Coupon);
        }

        Assert.Empty(planned);
        Assert.Empty(Tower.FloorDrawCard(1));
        Tower.TowerQuit(isGiveUp: false);
        // The rows fit three parts that each add their bombs less one, within 25 to 35. "10 13 18"
        // gives +1 for two bombs and -1 for each empty part: 30 becomes 29.
        Assert.Equal(after, Tower.GetLuckyRate());
    }

    [Fact]
    public void TheTopSometimesAddsAPieceOfTheCharacterToItsModel()
    {
        var (model, added) = (Tower.ModelHandler.Next!.Level, 0);
        for (var ride = 0; ride < 12; ride++)
        {
            var owned = Tower.Character!.GetHadPieceCount(CharacterForm.First);
            Tower.TowerStart();
            while (Tower.GetCurFloorId() < Top) Tower.FloorDrawCard(0);
            var won = Tower.GetRewardCache().Where(entry => FragmentManager.Instance.IsCharacterFrag(entry.Key)).Sum(entry => entry.Value);
            // The prize is read before TowerQuit ends the ride.
            if (Tower.TopPrize!.Piece is not null) added++;
            Tower.TowerQuit(isGiveUp: false);
            Settle(0);
            Assert.InRange(won, 0, 1);
            Assert.Equal(owned + won, Tower.Character!.GetHadPieceCount(CharacterForm.First));
            // Locking the model again keeps it the next one, so each ride meets the same prize.
            Player.SetUnlockState(model, false);
        }

        // The piece is a matter of chance, so of twelve rides at least one must have it and at
        // least one must not.
        Assert.InRange(added, 1, 11);
    }

    [Fact]
    public void ARideWhoseRewardsWerePaidIsNotPaidAgain()
    {
        Tower.TowerStart();
        for (var floor = 0; floor < 3; floor++) Tower.FloorDrawCard(0);
        // Marks the current ride as paid while its floors are still stored, as after a kill
        // between the two steps.
        FortuneKeys.CollectedRide.Value = FortuneKeys.Rides.Value;
        Tower.ResetDataFromServer();
        Assert.False(Tower.HasOpenRide);
        Assert.Empty(Tower.GetRewardStorage());
    }

    [Fact]
    public void ARideWithAnEmptyFloorCannotGoOn()
    {
        Tower.TowerStart();
        Assert.True(new FortuneTowerData().IsUnderWay);
        var floors = FortuneKeys.Floors.ReadRecord<FortuneRecordData>()!.floorDataList;
        // One floor without items is enough to spoil the ride; the new FortuneTowerData reads the
        // changed record from the store.
        floors[7].ItemDatas.Clear();
        FortuneKeys.Floors.Value = Json.Write(new FortuneRecordData { floorDataList = floors });
        Assert.False(new FortuneTowerData().IsUnderWay);
    }
}
