/*
 * Scores a reported level as the product of the characters' worth, a fixed share and the
 * placements, then updates the player's record and rewards. The public Book checks the report and
 * computes the score; the private one settles what the previous result left, opens a new reward
 * and saves. First-star goods are given at once, but coins and box wait in state.Reward until
 * ResultRewards pays them or the next finished level does.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Turns a finished level into its score, stars and rewards.</summary>
internal sealed class LevelChallenge(Player player, SecondWorldProgress progress, ScoredLevel level)
{
    private const int MostStars = 3;

    private readonly SecondWorldState state = progress.State;
    private readonly Bill bill = new(player);

    public Reply<ChallengeLevelData> Book(ReqChallengeLevel request)
    {
        var placements = new Placements(request);
        if (level.ScoreOf(player, request.fightList) is not { } characters || !placements.ArePossible(level.Pieces))
            return NetWorkErrorCode.INVALID_PARAM;

        var record = state.Levels.GetValueOrDefault(level.Id);
        var isSkipped = request.fastSplicing == 1;
        // Skipping repeats the best building by hand, so there has to be one on record.
        if (isSkipped && record is not { Building: > 0 }) return NetWorkErrorCode.INVALID_PARAM;

        // Turns the stored average per piece back into a sum: with Thousandths at 1000, a record
        // of 1500 and 20 pieces give 30.
        var factors = isSkipped ? record!.Building / (float)PlacementScore.Thousandths * level.Pieces : placements.Factors;
        var score = RoundUp(characters * PlacementScore.Share * factors);
        // 0 for a skip, so that the Math.Max on the record keeps the old value and isBreaking
        // stays 0.
        var building = isSkipped ? 0 : (int)MathF.Ceiling(factors / level.Pieces * PlacementScore.Thousandths);
        if (!isSkipped) player.Did(PlayerAct.BuildSecondWorldLevel, subject: level.Id);
        return Book(record, score, building);
    }

    /// <summary>Sums of counts and of single placements can differ by a point, which must not cost a star.</summary>
    private int RoundUp(float points)
    {
        var score = (int)MathF.Ceiling(points);
        // With a star at 100, 98.2 points become 99 and then 100, while 98 points stay 98.
        return level.StarNeeds.Contains(score + 1) ? score + 1 : score;
    }

    private ChallengeLevelData Book(SecondWorldState.LevelRecord? before, int score, int building)
    {
        var (stars, old) = (level.StarsFor(score), before?.Stars ?? 0);
        var result = new ChallengeLevelData
        {
            cityId = level.City,
            levelId = level.Id,
            oldStar = before?.Stars ?? -1,
            newStar = stars,
            score = score,
            newScore = score > (before?.Score ?? 0),
            isBreaking = building > (before?.Building ?? 0) ? 1 : 0,
        };
        state.Levels[level.Id] = new()
        {
            Stars = Math.Max(stars, old),
            Score = Math.Max(score, before?.Score ?? 0),
            Building = Math.Max(building, before?.Building ?? 0),
        };
        // Has to come before Reward, which overwrites state.Reward and would lose coins or a box
        // not yet taken.
        PayLeftovers();
        Reward(result, old);
        result.operateScore = state.Levels[level.Id].Building;
        result.starGifts = progress.GiftsOf(level.City);
        result.totalStar = progress.TotalStars;
        result.changeItemList = bill.Totals;
        progress.Keep();
        return result;
    }

    /// <summary>What the last result left untaken.</summary>
    private void PayLeftovers()
    {
        if (state.Reward is not { } left) return;
        if (left.Coins > 0) bill.Give(Goods.Coin, left.Coins);
        if (left is { Box: not TreasureBoxType.None, IsBoxTaken: false }) TreasureBoxes.Give(player, left.Box, bill);
    }

    private void Reward(ChallengeLevelData result, int old)
    {
        var reward = state.Reward = new() { Level = level.Id };
        // Only stars beyond the earlier best pay: going from 1 to 3 with 20 pieces at 2 coins each
        // gives 2 * 20 * 2 = 80. An equal or worse result gives 0.
        reward.Coins = Math.Max(result.newStar - old, 0) * level.Pieces * progress.Rules.CoinsPerPiece;
        (result.coin, result.getCoin) = (reward.Coins, reward.Coins > 0);
        if (result.newStar > 0 && old == 0) GiveFirstReward(result);

        var isTriumph = result.newStar == MostStars && old < MostStars;
        result.getBox = isTriumph ? TreasureBoxState.Ready : old == MostStars ? TreasureBoxState.Taken : TreasureBoxState.Unearned;
        if (!isTriumph) return;

        state.Boxes++;
        reward.Box = TreasureBoxes.KindOf(progress, level);
        (result.boxType, result.boxId) = (reward.Box, (int)reward.Box);
        result.boxItemList = TreasureBoxes.Contents(player, reward.Box);
        // Boxes is already raised, so with LevelsPerWheel at 5 the boxes 1, 6 and 11 go on to the
        // wheel.
        if ((state.Boxes - 1) % progress.Rules.LevelsPerWheel != 0) return;

        state.Wheel = LuckyWheel.Win(state.Wheel);
        progress.Wheel.Describe(result);
    }

    private void GiveFirstReward(ChallengeLevelData result)
    {
        var goods = IntPairs.Parse(level.Row.FirstReward == "" ? progress.Rules.FirstStar : level.Row.FirstReward);
        result.firstRewardList = goods.ConvertAll(item => StoreGoods.Item(item.Key, item.Value));
        foreach (var item in result.firstRewardList) bill.Give(item.itemId, item.itemNum);
    }
}
