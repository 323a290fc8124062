/*
 * Checks that rewards for new ranks are booked, that a weekly prize can be claimed again after a
 * lost reply, and which prize number belongs to which place. The claim test needs
 * ArenaRankPlayerSetup to open the reward panel first, and then loses one reply by its message id.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Tests.RandomPlay;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>What new ranks and the week's places bring.</summary>
public sealed class RankRewardTests : ArenaTest
{
    [Fact]
    public void TheRewardOfANewRankIsBookedBeforeTheBattleIsShown()
    {
        var result = new ArenaMatchResultData();
        for (var battle = 0; battle < 15 && result.tierUpgradeId < 1; battle++) result = ArenaBattlePlayerSetup.Fight();

        Assert.True(result.tierUpgradeId > 0);
        GoodsCheck.CompareWithServer(Game.App);
    }

    [Fact]
    public void AWeeksPrizeThatTheServerDidNotAnswerCanBeClaimedAgain()
    {
        Assert.True(new ArenaRankPlayerSetup().TryOpen(GameState.ArenaRankRewardPanel));
        Game.Settle(1);
        // The reply to this claim is dropped, so the client has to ask whether to try again.
        // Cancelling that dialog must leave the reward panel open.
        NetWorkManager.Instance.LostReplyId = NetMessageId.ARENA_GET_LAST_RANK_REWARD;
        Hand.Click("ArenaRankRewardPanel/ClaimBtn");
        Game.Settle(1);
        Hand.Click("CommonDialog/CancelBtnObj");
        Assert.True(Panels.IsOpenPanel(GameState.ArenaRankRewardPanel));

        // The loss is not set up again, so this claim gets its answer and the panel closes.
        Hand.Click("ArenaRankRewardPanel/ClaimBtn");
        Game.Settle(3);
        Assert.False(Panels.IsOpenPanel(GameState.ArenaRankRewardPanel));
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
        // Rank 5 is reached and one rank has no reward, which leaves four marks. The search
        // returns inactive rows too, so both flags are tested.
        Assert.Equal(4, rows.Count(row => row.Owner.ActiveSelf && row.HadGot.ActiveSelf));
    }

    [Fact]
    public void TheFirstHundredPlacesHavePrizesOfTheirOwn()
    {
        // Their numbers are negative. Further down, the rank decides.
        (int Place, int Prize)[] prizes = [(1, -5), (2, -4), (3, -3), (4, -2), (50, -2), (51, -1), (100, -1), (101, 1)];
        // The method counts places from 0, hence the minus one: place 50 is passed as 49 and gives
        // -2, place 51 as 50 and gives -1.
        Assert.All(prizes, each => Assert.Equal(each.Prize, Arena.ComputeTierRewardIdByRankAndHonorScore(each.Place - 1, score: 0)));
    }
}
