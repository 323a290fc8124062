/*
 * Builds the messages that show a player's arena: the whole season, a short state, a match and the
 * resources. Of fills one large message in steps and leaves goods and lists to AddGoods and
 * AddLists. Own adds season, week and theme to what Side tells of one fighter, and both Of and
 * Match use it. Seasons decides which season counts as running for Of and State. Values are read
 * from the Arena that is passed in, and times go out as days or as milliseconds from now.
 */
using System.Globalization;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Describes a player's arena for the game.</summary>
internal static class ArenaView
{
    /// <summary>
    /// A stored completePercent of 10,000 is the whole, so 2,500 becomes 0.25.
    /// </summary>
    private const int MostPercent = 10_000;

    /// <summary>The player's whole season. It starts nothing: other screens ask for it, too, also before the arena is open.</summary>
    public static ArenaGloableMessageData Of(Arena arena)
    {
        var (player, week, state) = (arena.Player, arena.Week, arena.State);
        var data = new CelebrationMessages().Of(player).Describe(new ArenaGloableMessageData());
        (data.seasonStatus, data.seasonId, data.frontSeasonId) = Seasons(arena);
        (data.curStepId, data.version) = (week.Step, 0);
        // A player with Week 0 has never fought and is not told of a new season; others are, until
        // they look for an opponent in it.
        data.newSeason = state.Week != 0 && !arena.ThisSeason.HasMatched;
        (data.seasonStartDate, data.seasonEndDate) = (Day(week.SeasonStart), Day(arena.SeasonEnd));
        (data.nextSeasonStartTime, data.nextSeasonStarMil) = (Day(week.Next), MillisecondsTo(player, week.Next));
        // The same rank that ArenaShop.Buy compares with a row's needed rank.
        data.frontSeasonArenaLevel = arena.ShopRank;
        data.achievementId = ArenaBadges.Waiting(player);

        // The week's theme has no second and third tag, so this score can differ from the one in a
        // match, whose theme has them drawn.
        var best = arena.Score(ArenaTheme.Of(week));
        data.zongheScore = (int)best.totalScore;
        data.arena = Own(arena, best, ArenaTheme.Of(week));
        data.arenaResource = Resource(arena);
        AddGoods(arena, data);
        AddLists(arena, data);
        return data;
    }

    /// <summary>
    /// Uses Seasons as Of does, so that both messages name the same running and last season.
    /// </summary>
    public static ArenaStateData State(Arena arena)
    {
        var (status, season, last) = Seasons(arena);
        return new()
        {
            status = status,
            seasonId = season,
            frontSeasonId = last,
            challengeTimeLeft = arena.Tickets.Left,
            achievementId = ArenaBadges.Waiting(arena.Player),
        };
    }

    /// <summary>
    /// The caller must make sure that a match is waiting. The player's side is scored anew under
    /// the match's theme, while the opponent's side is sent as it was kept with the match.
    /// </summary>
    public static ArenaMatchData Match(Arena arena, bool isOld)
    {
        var match = arena.State.Match!;
        var score = arena.Score(match.Theme, match.IsFirst);
        return new()
        {
            charactorId = score.charactorId,
            modelId = score.modelId,
            endMill = MillisecondsTo(arena.Player, arena.Week.Count),
            seasonStatus = arena.Status,
            preCostTickNum = isOld ? 1 : 0,
            myArena = Own(arena, score, match.Theme, match),
            opponentArena = match.Opponent,
        };
    }

    /// <summary>
    /// While the arena is open, the time runs to the counting of the week; in any other state, it
    /// runs to the week's end. The season here is that of the current week, also while the arena is
    /// closed.
    /// </summary>
    public static ArenaResourceData Resource(Arena arena)
    {
        var (player, battles) = (arena.Player, new ArenaBattle(arena));
        return new()
        {
            challengeTimeLeft = arena.Tickets.Left,
            buyChallengeTime = arena.Tickets.Bought,
            curSeasonId = arena.Week.Season,
            seasonStatus = arena.Status,
            endMill = MillisecondsTo(player, arena.Status == ArenaStatus.OPENING ? arena.Week.Count : arena.Week.End),
            rewardStartTime = battles.Paid,
            token = player.Goods.Count(Arena.Token),
            token2 = player.Goods.Count(Arena.Token2),
            arenaShopBuyCount = new ArenaShop(arena).Counts,
        };
    }

    /// <summary>One side of a match, as the player sees it.</summary>
    public static ArenaBaseData Side(Player player, MatchScoreData score, int honor, int streak)
    {
        // Describe writes the id as plain digits; any other text would throw here.
        var userId = int.Parse(score.userId, CultureInfo.InvariantCulture);
        // The summary is read from the notes of the side's own user, who may be the opponent, and
        // not from those of the viewer.
        var summary = new Player(player, userId, "").Note<SendCompletePercentData>(ProgressMessages.Summary);
        return new()
        {
            userId = userId,
            name = score.name,
            avatar = score.avatar,
            avatarFrame = score.avatarFrame,
            completePercent = Collected(player, summary),
            score = honor,
            win = streak,
            totalBuildPower = score.totalBuildPower,
            buildPowerModeScore = score.buildPowerModeScore,
            buildPowerCharScore = score.buildPowerCharScore,
            treeAddRate = (float)score.treeAddRate,
            titleAddRate = (float)score.titleAddRate,
            titleCount = score.titleCount,
            astrologyAddRate = score.astrologyAddRate,
            viewLevel = score.viewLevel,
            buffAddRate = score.buffAddRate,
        };
    }

    /// <summary>The share that the profile shows, too: both divide by the number of models in the viewer's game.</summary>
    private static double Collected(Player viewer, SendCompletePercentData summary)
    {
        // With 250 models of 1,000 the share is 0.25, and more models than the viewer's game has
        // still give 1. Without a total, the stored percent is used, which also avoids dividing by
        // zero.
        var total = ProfileMessages.LevelTotal(viewer);
        return total > 0 ? Math.Min(1, (double)summary.modes / total) : (double)summary.completePercent / MostPercent;
    }

    /// <summary>While the arena is closed, the next season is named as the running one.</summary>
    private static (ArenaStatus Status, int Season, int Last) Seasons(Arena arena)
    {
        // Going back by the step and one more reaches the last week of the season before: from
        // week 10 at step 2, that is week 7. Round 0 has no such week, so its number is just
        // lowered by one.
        var (week, status) = (arena.Week, arena.Status);
        if (status == ArenaStatus.NOT_OPEN) return (status, ArenaWeek.Of(arena.Player, week.Number + 1).Season, week.Season);
        return (status, week.Season, week.Round == 0 ? week.Season - 1 : ArenaWeek.Of(arena.Player, week.Number - week.Step - 1).Season);
    }

    /// <summary>
    /// Without a match, the opponent and the number of changes are 0, as on the season screen.
    /// </summary>
    private static ArenaBaseData Own(Arena arena, MatchScoreData score, ArenaTheme theme, ArenaMatch? match = null)
    {
        // There may be no last week. Its place is then -1 and not 0, because 0 would be the first
        // place.
        var (state, week, last) = (arena.State, arena.ThisWeek, arena.LastWeek);
        var own = Side(arena.Player, score, state.Honor, state.Streak);
        own.season = arena.Week.Season;
        (own.maxTier, own.weekMaxTier) = (arena.ThisSeason.BestRank, week.BestRank);
        (own.lastWeekRank, own.lastWeekScore) = (last?.Place ?? -1, last?.LastHonor ?? 0);
        (own.lastWeekReward, own.showCurrentTier) = (ArenaWeekEnds.HasReward(last), state.Week != 0 && !week.HasMatched);
        own.arenaData = new()
        {
            mainProperty = theme.Main,
            title1 = theme.Second,
            title2 = theme.Third,
            opponentUserId = match?.Opponent.userId ?? 0,
            switchOpponentTime = match?.Changes ?? 0,
            winPercent = arena.Ranks.RowOf(state.Honor).WinPercent,
            zongheScore = (int)score.totalScore,
            levelScore = (int)score.modelScore,
        };
        return own;
    }

    /// <summary>
    /// Outside a known season the number of photos is 0; the bonus ends with the week, not with the
    /// season.
    /// </summary>
    private static void AddGoods(Arena arena, ArenaGloableMessageData data)
    {
        var (player, battles, bonus) = (arena.Player, new ArenaBattle(arena), arena.Rules.Bonus);
        (data.photoMax, data.photoNum, data.photoGetTimes) = (battles.MostPhotos, arena.Season?.PhotoNum ?? 0, battles.Photos);
        (data.leftBonusTimes, data.maxBonusTimes, data.bonusNum) = (battles.BonusLeft, bonus.Wins, bonus.Count);
        data.bonusEndTime = Day(arena.Week.End);
        data.bufferDataList = new LimitedCollection(player).Buffs();
        data.skipCardItem = arena.SkipCards;
    }

    /// <summary>
    /// Fills the likes, this week's list, the prize of the player's last week and the winner of the
    /// last counted week, in that order.
    /// </summary>
    private static void AddLists(Arena arena, ArenaGloableMessageData data)
    {
        var (player, last, likes) = (arena.Player, arena.LastWeek, new ArenaLikes(arena));
        (data.leftLikeNum, data.maxLikeNum, data.totalLike) = (likes.Left, likes.Most, ProfileState.Of(player).Likes);
        var list = ArenaList.Of(player, arena.Week);
        data.currentRank = arena.Rules.PrizePlace(list.PlaceOf(player.UserId));
        // An empty list has no leader, and rankData is then left alone.
        if (list.Results is [var leader, ..]) data.rankData = ArenaRows.Of(player, list, leader, 0);
        if (last is not null) data.lastWeekRewardSeason = ArenaWeek.Of(player, last.Number).Season;
        data.preRewardItemList = ArenaWeekEnds.PrizeOf(arena, last);
        // There is one prize to take at most, so this is a flag in the form of a number.
        data.leftPreRankRewardTimes = data.preRewardItemList.Count > 0 ? 1 : 0;
        // Everything below needs a counted week with a winner. Fields that don't depend on one
        // must be filled above this return.
        if (ArenaWeek.LastCounted(player) is not { } counted || ArenaList.Of(player, counted).Results is not [var winner, ..]) return;

        // The step is raised by one for this field, while curStepId in Of goes out as it is.
        var looks = PlayerLooks.Of(player, winner.UserId);
        (data.preRankSeasonId, data.preRankStepId) = (counted.Season, counted.Step + 1);
        (data.firstRoleName, data.firstRoleUserId) = (looks.Name, winner.UserId);
        (data.charactor, data.charactorColor) = (looks.Favourite, looks.Form);
    }

    /// <summary>
    /// The invariant culture keeps the year and digits the same on a server whose own culture uses
    /// another calendar.
    /// </summary>
    private static string Day(DateTimeOffset time) => time.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>
    /// A time that has passed gives 0. One further off than an int can hold is cut to the largest
    /// int before the cast: 30 days would be 2,592,000,000, but 2,147,483,647 is sent.
    /// </summary>
    private static int MillisecondsTo(Player player, DateTimeOffset time) =>
        (int)Math.Clamp((time - player.Now).TotalMilliseconds, 0, int.MaxValue);
}
