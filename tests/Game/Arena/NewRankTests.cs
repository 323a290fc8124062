/*
 * Plays battles until one brings a new rank, and checks the reward marks and the prize numbers
 * that belong to ranks and places. The battle test depends on GoodsCheck to compare the client's
 * goods with the server's right after the fight.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Tests.RandomPlay;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>Battles that bring a new rank.</summary>
public sealed class NewRankTests : ArenaTest
{
    [Fact]
    public void TheRewardIsBookedBeforeTheBattleIsShown()
    {
        var result = new ArenaMatchResultData();
        // An upgrade id below 1 means no new rank yet, and the limit of 15 keeps a missing upgrade
        // from looping forever.
        for (var battle = 0; battle < 15 && result.tierUpgradeId < 1; battle++) result = ArenaBattlePlayerSetup.Fight();

        Assert.True(result.tierUpgradeId > 0);
        GoodsCheck.CompareWithServer(Game.App);
    }

    [Fact]
    public void TheRewardsOfAllReachedRanksAreMarked()
    {
        ArenaBattlePlayerSetup.LoadSeason();
        Arena.SetWeekMaxTier(5);
        Panels.ShowUI(GameState.ArenaInfoPanel, UIGroup.SECOND);
        Game.App.Run(0.5f);

        // The first rank has no reward.
        var rows = Panels.GetObjByGameState(GameState.ArenaInfoPanel)!.GetAllBelow<ArenaInfoItemController>(withInactive: true);
        Assert.Equal(4, rows.Count(row => row.Owner.ActiveSelf && row.HadGot.ActiveSelf));
    }

    [Fact]
    public void TheFirstHundredPlacesHavePrizesOfTheirOwn()
    {
        // Places count from 0 here, so 0 is the winner with prize -5, and 100 is the first place
        // that gets a positive number.
        int[] placesBefore = [0, 2, 3, 49, 50, 99, 100];
        Assert.Equal(
            [-5, -3, -2, -2, -1, -1, 1],
            placesBefore.Select(place => Arena.ComputeTierRewardIdByRankAndHonorScore(place, score: 0)));
    }
}
