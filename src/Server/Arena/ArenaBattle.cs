/*
 * Settles the waiting match in one call of Fight, which scores the player's team against the
 * opponent score stored in the match. It then clears the match, uses a ticket and passes one
 * result object through Pay, MoveHonor and Count, each of which fills in its part. These steps
 * also share the state, week and season objects of the arena and read what earlier steps have
 * changed, so their order is part of the logic. The call of arena.Keep comes last, after all of
 * these changes.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Fights the battle of the waiting match, and books what it brings.</summary>
internal sealed class ArenaBattle(Arena arena)
{
    /// <summary>The first cities cost no photos.</summary>
    private const int FreeCities = 2;

    private readonly Player player = arena.Player;
    private readonly ArenaState state = arena.State;
    private readonly ArenaWeekState week = arena.ThisWeek;
    private readonly ArenaSeasonState season = arena.ThisSeason;
    private readonly DailyAllowance paid = new(arena.Player, "arena/paid"), photos = new(arena.Player, "arena/photos");

    /// <summary>The battles that paid tokens today, and those that gave a photo.</summary>
    public int Paid => paid.Used;

    public int Photos => photos.Used;

    /// <summary>How often battles can give photos today: never once all cities are open.</summary>
    public int MostPhotos => OpenCities ? 0 : arena.Season?.GetPhoto ?? 0;

    /// <summary>
    /// Counts down by the week's wins, not its battles: with a bonus for 3 wins and 2 wins so far,
    /// 1 is left, and from the third win on it stays 0.
    /// </summary>
    public int BonusLeft => Math.Max(arena.Rules.Bonus.Wins - week.Wins, 0);

    /// <summary>
    /// The free cities are skipped by their position, so they must be the first rows of the table.
    /// </summary>
    private bool OpenCities =>
        player.Tables.Rows<LevelConfig_LevelCity>().Skip(FreeCities).All(city => CityMessages.IsPaid(player, city.Id));

    public Reply<ArenaMatchResultData> Fight()
    {
        // Fight clears the match, so a repeated request ends here before anything is paid or
        // counted again.
        if (state.Match is not { } match) return NetWorkErrorCode.INVALID_PARAM;
        if (arena.Status != ArenaStatus.OPENING) return NetWorkErrorCode.ARENA_END;

        var own = arena.Score(match.Theme, match.IsFirst);
        // A tie is a win: 500 against 500 wins and 499 against 500 loses, unless it is the first
        // battle, which is won whatever the scores.
        var result = new ArenaMatchResultData
        {
            myMatchScore = own,
            opponentMatchScore = match.OpponentScore,
            win = match.IsFirst || own.totalScore >= match.OpponentScore.totalScore,
            mainProperty = match.Theme.Main,
            title1 = match.Theme.Second,
            title2 = match.Theme.Third,
        };
        state.Match = null;
        arena.Tickets.Use();
        // Must run before MoveHonor, which raises week.Wins: with one bonus win left, the other
        // order would bring BonusLeft to 0 before the bonus is paid.
        Pay(result);
        MoveHonor(result);
        // The opponent's outcome is the reverse of the player's. The player's place has been read
        // by now, so it doesn't yet reflect this change of the opponent's honor.
        ArenaList.React(player, arena.Week, match.Opponent.userId, !result.win);
        Count(result);
        arena.Keep();
        return result;
    }

    private void Pay(ArenaMatchResultData result)
    {
        // A running month card raises the daily limit: a season count of 10 and 5 VipBattles would
        // pay 15 battles. Beyond the limit a battle still moves honor and counts, but brings no
        // tokens.
        var mostPaid = (arena.Season?.MaxGetRewardTokenCount ?? 0) + (MonthCard.IsRunning(player) ? ArenaDay.VipBattles : 0);
        if (paid.LeftOf(mostPaid) > 0)
        {
            // A lost battle uses up the allowance as well. Of the reward team just the token item
            // is granted, and a team without one gives 0.
            paid.Use();
            var team = (result.win ? arena.Season?.WinReward : arena.Season?.FailedRewad) ?? 0;
            result.addToken = StoreGoods.Team(player, team).Find(item => item.itemId == Arena.Token)?.itemNum ?? 0;
            player.Goods.Add(Arena.Token, result.addToken);
        }

        if (photos.LeftOf(MostPhotos) > 0)
        {
            photos.Use();
            result.bagPhotoNum = player.Goods.Add(Goods.Photo, arena.Season?.PhotoNum ?? 0);
        }

        // BonusLeft doesn't include the present win yet, so the win that uses up the last bonus is
        // still paid.
        if (result.win && BonusLeft > 0)
        {
            var (goods, count, _) = arena.Rules.Bonus;
            result.rewardBonusItem = StoreGoods.Item(goods, count);
            result.bonusItem = StoreGoods.Item(goods, player.Goods.Add(goods, count));
        }

        (result.token, result.diamond) = (player.Goods.Count(Arena.Token), player.Goods.Count(Goods.Diamond));
        result.rewardPhotoTime = Photos;
    }

    private void MoveHonor(ArenaMatchResultData result)
    {
        var before = state.Honor;
        state.Honor = arena.Ranks.After(before, result.win);
        // Taken from the honor really moved, not from the table: losing 10 at honor 4 ends at 0,
        // so addScore is -4.
        result.addScore = state.Honor - before;
        state.Streak = result.win ? state.Streak + 1 : 0;
        state.Battles++;
        if (result.win) (state.Wins, week.Wins) = (state.Wins + 1, week.Wins + 1);
        // Read again after week.Wins has risen, so the result tells what is left after this
        // battle.
        result.leftBonusTimes = BonusLeft;
        // Only a rank above the week's best is rewarded, so falling back and climbing again pays
        // nothing twice.
        if (arena.Rank > week.BestRank) RaiseRank(result);
        (result.maxTier, result.weekMaxTier) = (season.BestRank, week.BestRank);

        var list = ArenaList.Of(player, arena.Week);
        list.Enter(new(player.UserId, state.Honor, player.Now.ToUnixTimeMilliseconds()));
        var place = list.PlaceOf(player.UserId);
        // A smaller place is better, and 0 means that the week has none yet. From a best place of
        // 8, places 8 and 9 change nothing, while place 5 becomes the new best and is sent as rank
        // 4, because the result counts from 0.
        if (week.BestPlace > 0 && place >= week.BestPlace) return;

        // Of the first battle's place nothing can be said yet.
        result.rank = week.BestPlace > 0 ? place - 1 : -1;
        week.BestPlace = place;
    }

    /// <summary>The team of a new rank is booked by both sides, so the result's totals don't hold it.</summary>
    private void RaiseRank(ArenaMatchResultData result)
    {
        week.BestRank = arena.Rank;
        result.tierUpgradeId = player.Tables.Rows<BattleArea_ArenaTierReward>()
            .Find(row => row.AreanId == arena.Week.Season && row.TierId == arena.Rank)?.UpgradeTier ?? 0;
        StoreGoods.Add(player, StoreGoods.Team(player, result.tierUpgradeId));
        // A later week can raise its own best rank again below that of the season; the season's
        // best and the top badge then stay untouched.
        if (arena.Rank <= season.BestRank) return;

        season.BestRank = arena.Rank;
        if (arena.Rank == arena.Ranks.Top) ArenaBadges.AwardTopRank(player);
    }

    private void Count(ArenaMatchResultData result)
    {
        var celebration = new CelebrationMessages();
        // The points must be read before the acts are reported below, so that oldNum and newNum
        // show the celebration before and after this battle.
        if (celebration.Of(player) is { IsOpen: true } before) result.oldNum = before.State.Points;
        player.Did(PlayerAct.FightInArena);
        if (result.win) player.Did(PlayerAct.WinInArena);
        player.Did(PlayerAct.ReachArenaTier, week.BestRank);
        if (result.oldNum >= 0) result.newNum = celebration.Of(player).State.Points;
        if (result.win) ArenaBadges.CountWins(player, state.Wins);

        // Lets the first battle of a day through, so DaysFought counts days and not battles.
        if (!new DailyAllowance(player, Arena.Name + "/day").UseOnce()) return;

        season.DaysFought++;
        // DaysFought rises by one at a time, so equality awards the badge on the day that
        // completes the season and not on later ones.
        if (season.DaysFought == arena.DaysOfSeason) ArenaBadges.AwardEveryDay(player);
    }
}
