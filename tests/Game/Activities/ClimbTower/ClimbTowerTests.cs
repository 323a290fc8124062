/*
 * Checks the rules of the two climb towers mostly through their managers rather than through the
 * board. A stair has a fixed order: its levels are won, one closed card is turned, and then the
 * player moves up. The tests follow that order or break it, and look at return values, counts and
 * cards. The constructor opens both towers for each case, and Win does the first step of a stair
 * for the tests that need it. Settle lets the game run on before results such as purchases and
 * prizes are checked.
 */
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class ClimbTowerTests : ActivityTest
{
    /// <summary>
    /// Participation is recorded before the activities run, and for both towers, since several
    /// cases use the two together or choose between them.
    /// </summary>
    public ClimbTowerTests()
    {
        Player.FirstWorldLevelCompleteCount = 35;
        Diversified.RecordParticipation();
        World.RecordParticipation();
        Run(ActivityOpenStateType.ClimbTowerDiversified);
        Run(ActivityOpenStateType.ClimbTowerAroundWorld);
    }

    /// <summary>
    /// Read anew at each use, so a check after Game.Restart() asks for the manager again instead of
    /// holding one from before.
    /// </summary>
    private static ClimbTowerDiversifiedActivityManager Diversified => ClimbTowerDiversifiedActivityManager.Instance;

    private static ClimbTowerAroundWorldActivityManager World => ClimbTowerAroundWorldActivityManager.Instance;

    [Theory]
    [InlineData(false, 1000)]
    [InlineData(true, 0)]
    public void WhoClimbsToTheTopOwnsTheWholeKit(bool isWorld, int coins)
    {
        CardTower tower = isWorld ? World : Diversified;
        // Both amounts are taken before the climb, because the checks compare gains and not
        // totals: one tower pays 1000 coins and no pieces, the world tour ten pieces and no coins.
        var (before, pieces) = (Player.GetGoods(GoodsType.Coin), PiecesOfTheGuide);
        for (var stair = 0; stair < tower.StairDatas.Count; stair++)
        {
            Win(tower, stair);
            // Winning the levels is not enough, even on the top stair: the tower is finished only
            // once the last card is turned too.
            Assert.False(tower.IsFinished());
            // Any closed card will do, so the last one is taken. A second turn of the same cell
            // must yield null.
            var cell = tower.GetAllFragmentByStairIndex(stair).LastIndexOf(LevelRandomTeam.NoCard);
            Assert.NotNull(tower.TurnCard(cell));
            Assert.Null(tower.TurnCard(cell));
            // A key is added before each move, so that a refusal cannot come from a lack of keys.
            // MoveUp then succeeds on each stair but the top one, which has nothing above it.
            tower.ChangeUpStairKeyCount(1);
            Assert.Equal(stair < tower.StairDatas.Count - 1, tower.MoveUp());
        }

        Settle();
        Assert.True(tower.IsFinished());
        Assert.Equal(coins, Player.GetGoods(GoodsType.Coin) - before);
        Assert.Equal(isWorld ? 10 : 0, PiecesOfTheGuide - pieces);
        Assert.All(Player.LevelsOf((Kit)tower.GetLevelKitId()), level => Assert.True(Player.GetIsUnlocked(level)));
    }

    /// <summary>Two cards win a level, so that a third would be worth nothing.</summary>
    [Fact]
    public void NoBoardHasThreeCardsOfALevel()
    {
        const int Draws = 100;
        // Pairs each tower with each of its boards, so that one loop covers them all.
        foreach (var (tower, board) in new CardTower[] { Diversified, World }.SelectMany(tower => tower.Boards, ValueTuple.Create))
        {
            for (var draw = 0; draw < Draws; draw++)
            {
                // Overwritten before each draw, so that a draw does not build on text kept from
                // the one before.
                new StoredText($"{tower.Tables.BoardKey}_{board.Id}").Value = "";
                var cards = Enumerable.Range(0, LevelRandomTeam.RandomCount()).Select(board.GetResultId).ToList();
                // A level may be missing from a draw or come once or twice; a third copy fails the
                // case.
                Assert.All(board.GetAllEffectLevels(), level => Assert.InRange(cards.Count(card => card == level), 0, 2));
            }
        }
    }

    [Fact]
    public void ALevelThatIsWonAfterTheRoundStillCounts()
    {
        var level = Diversified.StairDatas[0].Levels[0];
        Diversified.SetCurrentBattleStair(Diversified.GetPlayableStairIndex(), level.Id);
        var hand = new LevelHand(Game.App);
        hand.Start((PuzzleName)level.Id, new() { Kind = StairPlay.Of(PuzzleLevelEnterType.ClimbTowerDiversified) });
        // Starting the level takes one of the two keys: 2 - 1 = 1. The win gives it back, so the
        // last check expects 2 although the activity has ended by then.
        Assert.Equal(1, Diversified.GetHadKeyCount());

        // The activity must end between the start and the win; any earlier, and the level would be
        // started in a closed tower.
        Hub.GetActivityOpenStateData(ActivityOpenStateType.ClimbTowerDiversified)!.openState = (int)ActivityOpenStateEnum.Ended;
        hand.FinishLevel();
        Assert.Equal((false, true, 2), (Diversified.IsActivated(), level.IsFinished, Diversified.GetHadKeyCount()));
    }

    [Fact]
    public void AWonStairKeepsItsCardThroughAKill()
    {
        Win(Diversified, 0);
        Game.KillHere();
        Game.Restart();
        // The constructor ran the activity only for the first session, so it is run again after
        // the restart.
        Run(ActivityOpenStateType.ClimbTowerDiversified);
        Settle();

        Assert.True(Diversified.IsCardDue(Diversified.GetCurrentBattleStairIndex()));
        // Index 2 is turned here and read back below, which ties the prize to the cell that was
        // chosen.
        Assert.Equal(ClimbTowerRewardType.FRAGMENT, Diversified.TurnCard(2)!.Type);
        Assert.Equal(321, Diversified.GetAllFragmentByStairIndex(0)[2]);
    }

    [Fact]
    public void ATicketWinsAStairAndTheWayUpButNoStairThatIsWon()
    {
        Diversified.TakeFreeTicket();
        Diversified.TakeFreeTicket();
        World.ChangeCardVolumeTicket(1);
        // Two tickets are needed: one wins the stair, and the other must still be there after the
        // refused uses.
        Assert.Equal(2, Diversified.GetCardVolumeTicket());

        var keys = Diversified.GetHadKeyCount();
        Assert.True(Diversified.UseCardVolumeTicket());
        // The stair is already won, so another ticket is refused both before and after its card is
        // turned. MoveUp is refused as well until TurnCard has run.
        Assert.False(Diversified.UseCardVolumeTicket());
        Assert.False(Diversified.MoveUp());
        Diversified.TurnCard(0);
        Assert.False(Diversified.UseCardVolumeTicket());
        Assert.True(Diversified.MoveUp());
        // The keys are unchanged because a stair won by ticket leads up without one, and 2 - 1 = 1
        // ticket shows that refused uses cost nothing.
        Assert.Equal((keys, 1, 1), (Diversified.GetHadKeyCount(), Diversified.GetCardVolumeTicket(), Diversified.GetPlayableStairIndex()));
    }

    [Fact]
    public void EachTowerGivesTheFreeTicketAndSellsMoreOnceItIsUsed()
    {
        (CardTower, GameState, GameState)[] towers =
        [
            (Diversified, GameState.ClimbTowerDiversifiedFreeReceivePanel, GameState.ClimbTowerDiversifiedCardVolumePanel),
            (World, GameState.ClimbTowerAroundWorldFreeReceivePanel, GameState.ClimbTowerAroundWorldCardVolumePanel),
        ];
        foreach (var (tower, gift, sale) in towers)
        {
            new StoredBool("AroundWorldIsShowFreeCardVolumeKey_1").Value = true;
            tower.ChangeCardVolumeTicket(-tower.GetCardVolumeTicket());
            // Tuple elements are evaluated from left to right: the sale is tried first and refused
            // while the free ticket is still to be given, and only then is the gift shown.
            Assert.Equal((false, true), (tower.TryOfferTickets(), tower.TryShowFreeTicket()));
            Settle();
            Game.Hand.Click(Panel<BackButton>(gift).Owner);
            Settle();
            // Leaving the gift by its back button still gives the ticket. With one in hand,
            // neither the gift nor the sale comes up.
            Assert.Equal((1, false, false), (tower.GetCardVolumeTicket(), tower.TryShowFreeTicket(), tower.TryOfferTickets()));

            tower.ChangeCardVolumeTicket(-1);
            Assert.Equal((true, true), (tower.TryOfferTickets(), Ui.IsOpenPanel(sale)));
            Ui.HideUI(sale);

            // Only the first pack is reduced, and offered by itself.
            tower.BuyCardVolumeTicketSuccess();
            tower.ChangeCardVolumeTicket(-tower.GetCardVolumeTicket());
            new StoredBool(tower.KeyOf("IsShowBuyCardVolumeKey")).Value = true;
            Assert.Equal((0, false), (tower.GetCardVolumeTicketBuyCount(), tower.TryOfferTickets()));
            tower.BuyCardVolumeTicketSuccess();
            // The tickets were brought to zero before this purchase, so all six come from the
            // second pack.
            Assert.Equal((0, 6), (tower.GetCardVolumeTicketBuyCount(), tower.GetCardVolumeTicket()));
        }
    }

    [Fact]
    public void KeysComeBackEveryDayAndADoubleTapBuysOne()
    {
        Assert.Equal(2, Diversified.GetHadKeyCount());
        Diversified.ChangeUpStairKeyCount(-2);
        Player.SetGoods(GoodsType.Diamond, 100);
        Diversified.BuyKeys(20, 5);
        // Called again before the game has run on, as in a double tap. Only one call may go
        // through: 100 - 20 = 80 diamonds, and one key.
        Diversified.BuyKeys(20, 5);
        Settle();
        Assert.Equal((1, 1, 80), (Diversified.GetHadKeyCount(), Diversified.GetTodayBuyTicketCount(), Player.GetGoods(GoodsType.Diamond)));

        TimeManager.Skip(TimeSpan.FromDays(1));
        Diversified.FreshTicketByDate();
        // The new day fills 1 key up to 2 and clears the count of keys bought.
        Assert.Equal((2, 0), (Diversified.GetHadKeyCount(), Diversified.GetTodayBuyTicketCount()));

        Diversified.ChangeUpStairKeyCount(3);
        TimeManager.Skip(TimeSpan.FromDays(1));
        Diversified.FreshTicketByDate();
        // 2 + 3 = 5 is more than the daily two and is left alone: the day neither adds to it nor
        // cuts it.
        Assert.Equal(5, Diversified.GetHadKeyCount());

        // A number below zero, which a repair may set, is made up for first.
        Diversified.ChangeUpStairKeyCount(-9);
        TimeManager.Skip(TimeSpan.FromDays(1));
        Diversified.FreshTicketByDate();
        // 5 - 9 = -4, which the day brings to 0 and not to 2: the debt is cleared, but no key is
        // left to use.
        Assert.Equal(0, Diversified.GetHadKeyCount());
    }

    [Fact]
    public void AMailGivesKeysAndTicketsOnceAndARepairSetsThem()
    {
        var models = ClimbTowerPuzzleModelActivityManager.Instance;
        var before = (Diversified.GetHadKeyCount(), models.GetHadTicketCount());
        Assert.Equal((before.Item1 + 3, before.Item2 + 3), CountsAfter(MessageItemType.COMMON));
        // A repair replaces the count; had it been added to the first mail, the result would be
        // six above the start.
        Assert.Equal((3, 3), CountsAfter(MessageItemType.REPAIR_DATA));

        (int, int) CountsAfter(MessageItemType type)
        {
            MailGrants.Apply(new()
            {
                Type = type,
                ItemRewards = [new("ClimbTowerDiversifiedCurrentUpStairKeyDataKey_80", "3"), new("LasVegasCurrentTicketDataKey_8", "3")],
            });
            return (Diversified.GetHadKeyCount(), models.GetHadTicketCount());
        }
    }

    [Fact]
    public void TheKitPackFinishesTheTourAndPaysItsClosedCards()
    {
        var pieces = PiecesOfTheGuide;
        Win(World, 0);
        World.TurnCard(1);
        World.BuyGiftSuccess(World.GetCurrentProductId());
        // The same purchase comes in again as a restore. The gain must stay at ten pieces, which
        // is what a whole climb pays, so nothing is paid twice.
        World.BuyGiftSuccess(World.GetCurrentProductId(), isRestore: true);
        Settle();

        Assert.Equal((true, true), (World.IsFinished(), World.IsHadBuyGift()));
        Assert.Equal(10, PiecesOfTheGuide - pieces);
        // The prize noted for a stair must lie at the index noted with it, whether its card was
        // turned by hand or opened by the pack.
        Assert.All(Enumerable.Range(0, World.StairDatas.Count), stair =>
            Assert.Equal(World.StairDatas[stair].GetRewardFragmentID(),
                World.GetAllFragmentByStairIndex(stair)[World.StairDatas[stair].GetRewardFragmentGetIndex()]));
    }

    [Fact]
    public void GivingUpStartsTheStairAgainAndForgetsItsInterruptedLevel()
    {
        var level = (PuzzleName)Diversified.StairDatas[0].Levels[0].Id;
        Diversified.SetCurrentBattleStair(0, (int)level);
        Diversified.FinishCurrentStairBattleLevel(level);
        Player.SetClimbTowerPuzzleProgress(level, "{}");

        Diversified.QuitCurrentStair();
        // The win is taken back, from 1 to 0, while the try of the level stays counted.
        Assert.Equal((0, 1, 1), (Diversified.GetFinishedLevelsInStair(0), Diversified.GetLevelBattleCount(0, (int)level),
            Diversified.GetQuitClimbBattleCount()));
        Assert.False(Player.IsClimbTowerHaveProgress(level));
    }

    [Fact]
    public void WonLevelsThatAStairHasNoMoreCountForItsPresentOnes()
    {
        UserDataManager.Instance.SetInt("StairLevelDataFinishKey_8001_7", 1);
        UserDataManager.Instance.SetInt("StairLevelDataFinishKey_8001_52", 1);

        Diversified.ResetDataFromServer();
        // Run twice on purpose: the two stored wins must count as 2 and not grow with a further
        // reset.
        Diversified.ResetDataFromServer();
        Assert.Equal(2, Diversified.GetFinishedLevelsInStair(0));
    }

    [Fact]
    public void OnlyTheTowerOfThisReleaseHasTasksTokensAndARanking()
    {
        ReleaseTower[] towers = [Diversified, ClimbTowerFragmentActivityManager.Instance];
        // Assert.Single fails for no match as well as for two, so each check demands exactly one
        // tower.
        Assert.Single(towers, tower => ((ITaskActivity)tower).Counts(DailyTaskNewType.JoinClimbTower));
        Assert.Single(towers, tower => ((ICollectSource)tower).CollectSource == LimitedCollectActivityType.Climb);
        Assert.Single(towers, tower => ((IRankedKit)tower).RankBoardOf((Kit)tower.GetLevelKitId()) is not null);
    }

    /// <summary>
    /// Gives the present count, so a test must keep an earlier value itself to measure a gain.
    /// </summary>
    private static int PiecesOfTheGuide => CharacterDataManager.Instance.GetCharacterDataById(World.CharacterID)!.GetHadPieceCount();

    /// <summary>
    /// Wins the levels of a stair but leaves its card closed and does not move up.
    /// FinishCurrentStairBattleLevel is given only the level, so the stair has to be set before
    /// each win.
    /// </summary>
    private static void Win(CardTower tower, int stair)
    {
        foreach (var level in tower.GetStairAllLevelDatas(stair))
        {
            tower.SetCurrentBattleStair(stair, level.Id);
            tower.FinishCurrentStairBattleLevel((PuzzleName)level.Id);
        }
    }
}
