/*
 * Answers the messages of the climbing boards: entering, reporting finished models, reading a
 * page, asking for a final place and asking for leaders. Enter and report share one path, which
 * loads the player's BoardEntry, raises it if more models are finished, puts the result into the
 * board's RankList and stores the entry again. The reading handlers open the same RankList, which
 * merges stored players with residents. Start times and model counts come from the entry, places
 * from the list, so a player can have entered without having a place.
 */
using System.Globalization;
using System.Net;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The boards of the climbing activities. Names and pictures come from the players' saves, never from a request.</summary>
internal sealed class RankBoardMessages : IMessages
{
    /// <summary>The activity does not run, or has no place to tell; the game changes nothing.</summary>
    private const int Closed = 6;
    /// <summary>
    /// Limits both the rows of one page and the lists in one request for leaders.
    /// </summary>
    private const int MostRows = 100;

    public void Map(MessageRoutes routes)
    {
        // Entering is a report of 0 models: it sets the start time but can't raise the count.
        routes.On("checkorder" + RankPaths.Enter, (Player player) => Report(player, steps: 0));
        routes.On("checkorder" + RankPaths.Report, (Player player) => Report(player, Number(player, "curStep")));
        routes.On("checkorder" + RankPaths.Rows, ReadRows);
        routes.On("checkorder" + RankPaths.OwnPlace, ReadFinalPlace);
        routes.On(NetMessageId.ACTIVITY_GLOBAL_ACTRANKLISTTOP1_CONFIG, ReadLeaders);
    }

    /// <summary>Steps only rise, and the server's own clock measures the time.</summary>
    private static Reply<OnInitToServerResult> Report(Player player, int steps)
    {
        if (BoardOf(player) is not { } board) return NetWorkErrorCode.INVALID_PARAM;
        if (Calendar.RoundOf(player, board.Activity) is not { IsRunning: true } round) return Closed;

        var entry = BoardEntry.Of(player, board);
        var now = player.Now.ToUnixTimeMilliseconds();

        // Who reports a model without having entered has built it at some time in this round.
        if (entry.Start == 0) entry.Start = steps > 0 || board.StartsWithRound ? round.StartTime : now;
        // With 5 models in the kit, a report of 7 counts as 5. A repeated or lower number, or the
        // -1 of an unreadable one, leaves steps and rank as they are.
        if (Math.Min(steps, board.LevelsOf(player)) is var reached && reached > entry.Steps)
        {
            if (entry.Steps == 0) entry.FirstStep = now;
            (entry.Steps, entry.LastStep) = (reached, now);
            // The time runs from the start to this newest model, so each further model replaces
            // the earlier score and time together.
            board.Open(player).Enter(new(player.UserId, reached, now - player.Past(entry.Start)));
        }

        // Stored even without progress, because the start time may have been set just now and
        // later reports measure from it.
        entry.Keep(player, board);
        return new OnInitToServerResult(Text(player.Past(entry.Start)));
    }

    private static Reply<GetDataFromServerRankList> ReadRows(Player player)
    {
        var (start, end) = (Number(player, "startPos"), Number(player, "endPos"));
        // Both ends are included: 0 to 99 gives 100 rows and passes, 0 to 100 is refused. A
        // missing or unreadable number is -1 and is refused here too.
        if (BoardOf(player) is not { } board || start < 0 || end < start || end - start >= MostRows) return NetWorkErrorCode.INVALID_PARAM;

        var list = board.Open(player);
        var page = new GetDataFromServerRankList
        {
            rankList = [.. list.Results.Index().Skip(start).Take(end - start + 1).Select(row => Row(list, row.Index, row.Item))],
        };
        Describe(player, board, list, page);
        return page;
    }

    /// <summary>Only those who had finished a model when the last round ended have a final place.</summary>
    private static Reply<MyRankGetResult> ReadFinalPlace(Player player)
    {
        if (BoardOf(player) is not { } board) return NetWorkErrorCode.INVALID_PARAM;

        var round = Calendar.RoundOf(player, board.Activity);
        // A running round has no final place yet, so the calendar is asked about the last moment
        // before it began.
        if (round.IsRunning) round = Calendar.RoundAt(player, board.Activity, round.Start.AddTicks(-1));
        var entry = BoardEntry.Of(player, board);
        // FirstStep decides, not LastStep: models added after that round don't take the place
        // away.
        if (entry.Steps == 0 || player.Past(entry.FirstStep) >= round.End.ToUnixTimeMilliseconds()) return Closed;

        var place = new MyRankGetResult();
        Describe(player, board, board.Open(player), place);
        return place;
    }

    private static Reply<List<ActRankListTop1ResDataConfig>> ReadLeaders(Player player, ActRankListTop1ReqData request)
    {
        if (request.actRankListConfigs.Count > MostRows) return NetWorkErrorCode.INVALID_PARAM;

        // Lists that are unknown or empty are left out, so the answer can be shorter than the
        // request.
        return request.actRankListConfigs.Select(asked => LeaderOf(player, asked)).OfType<ActRankListTop1ResDataConfig>().ToList();
    }

    private static ActRankListTop1ResDataConfig? LeaderOf(Player player, ActRankListTop1ReqDataConfig asked)
    {
        // Id and type must both match; an arena request must also name the current season.
        var list = asked.activityType == ActRankListType.Arena && ArenaWeek.Now(player) is var week && week.Season == asked.activityId
            ? ArenaList.Of(player, week)
            : RankBoard.Find(asked.activityId) is { } board && board.Type == asked.activityType ? board.Open(player) : null;
        // Covers both no list and a list without results.
        if (list?.Results is not [var leader, ..]) return null;

        var looks = PlayerLooks.Of(player, leader.UserId);
        return new(asked.activityType, asked.activityId, leader.UserId, looks.Name, Text(looks.Head), Text(looks.Frame));
    }

    private static void Describe(Player player, RankBoard board, RankList list, MyRankGetResult result)
    {
        var entry = BoardEntry.Of(player, board);
        // PlaceOf counts from 1, the game from 0 like the rows of a page. Who has entered but
        // finished nothing gets 0 - 1 = -1.
        result.myRank = entry.Start == 0 ? MyRankGetResult.Unknown : list.PlaceOf(player.UserId) - 1;
        result.allusers = list.Results.Count;
        result.startTime = Text(player.Past(entry.Start));
        // Before the first model LastStep is 0, and the difference would be negative.
        result.useTime = Text(Math.Max(0, player.Past(entry.LastStep) - player.Past(entry.Start)));
    }

    private static RankListRow Row(RankList list, int place, RankResult result)
    {
        // Taken from the list, not from PlayerLooks directly, so that the podium's looks stay
        // different from each other.
        var looks = list.LooksOf(result.UserId);
        return new()
        {
            userId = Text(result.UserId),
            headId = Text(looks.Head),
            playerIconBg = Text(looks.Frame),
            userName = WebUtility.UrlEncode(looks.Name),
            rank = place,
            curStep = Text(result.Score),
            useTime = Text(result.Time),
            charactor = looks.Favourite,
            charactorColor = looks.Form,
            petId = looks.Pet,
        };
    }

    private static RankBoard? BoardOf(Player player) => RankBoard.Find(Number(player, "actId"));

    /// <summary>-1 for what is no number.</summary>
    private static int Number(Player player, string name) =>
        int.TryParse(player.Query(name), NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : -1;

    private static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);
}
