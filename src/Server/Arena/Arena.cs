using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// One player's arena during one request. It closes a week that the player has left behind; <see cref="Keep"/> stores what was changed.
/// </summary>
internal sealed class Arena
{
    public const string Name = "arena";
    public const int SkipCard = 8, Token = 301, Token2 = 321;

    public Arena(Player player)
    {
        Player = player;
        Rules = ArenaRules.Of(player);
        Ranks = new ArenaRanks(player);
        Week = ArenaWeek.Now(player);
        State = player.Note<ArenaState>(Name);
        Tickets = new ArenaTickets(player);
        if (State.Week > 0 && !IsInWeek) StartWeek();
    }

    public Player Player { get; }

    public ArenaRules Rules { get; }

    public ArenaRanks Ranks { get; }

    public ArenaWeek Week { get; }

    public ArenaState State { get; }

    public ArenaTickets Tickets { get; }

    public ArenaStatus Status => Rules.Weeks > 0 ? Week.StatusAt(Player.Now) : ArenaStatus.NOT_OPEN;

    public int Rank => Ranks.Of(State.Honor);

    /// <summary>The best rank of this season and the last, which decides what the shop sells.</summary>
    public int ShopRank => Math.Max(Math.Max(State.BestRankOfSeason, State.BestRankOfLastSeason), 1);

    /// <summary>The day on which the season is closed.</summary>
    public DateTimeOffset SeasonEnd => Week.SeasonStart.AddDays(DaysOfSeason);

    public int DaysOfSeason => Rules.Weeks * 7 - 1;

    public CBagItem SkipCards => Player.Goods.Total(SkipCard);

    public BattleArea_ArenaConfig? Season => Player.Tables.Rows<BattleArea_ArenaConfig>().Find(row => row.Id == Week.Season);

    public void Keep() => Player.Keep(Name, State);

    /// <summary>A week that lies ahead, because the clock was, counts as the one in which it was set back.</summary>
    private bool IsInWeek => State.Week == Week.Number || (State.Week > Week.Number && ArenaWeek.AtSetBack(Player) == Week.Number);

    /// <summary>The player's side of a battle with what is there now.</summary>
    public MatchScoreData Score(ArenaTheme theme, bool isFirst = false)
    {
        var team = ArenaTeam.Read(Player);
        if (isFirst && Character.Find(Player, Rules.LentCharacter) is { } lent) team.Fighters = [ArenaFighter.Of(lent)];
        var scorer = new ArenaScorer(Player, team, theme);
        return scorer.Describe(scorer.Best());
    }

    /// <summary>Makes a match, or goes on with the one that waits. The battle takes the ticket, not the match.</summary>
    public int Match(bool isInGuide)
    {
        if (Status != ArenaStatus.OPENING) return NetWorkErrorCode.ARENA_END;
        if (State.Match is not null)
        {
            ReturnSkipCard();
            return NetWorkErrorCode.OK;
        }

        if (Tickets.Left == 0) return NetWorkErrorCode.Arnea_Challenge_EMPTY;

        ArenaWeek.NoteBattle(Player);
        if (State.Week == 0) Join();
        State.MatchRound = Week.Round;
        State.IsNewWeek = false;
        var isFirst = isInGuide && State.Battles == 0;
        var match = new ArenaMatch { Theme = ArenaTheme.Of(Week).Draw(Player.Random), IsFirst = isFirst };
        new ArenaMatching(Player, Week, State).Fill(match, (int)Score(match.Theme, isFirst).totalScore);
        State.Match = match;
        return NetWorkErrorCode.OK;
    }

    /// <summary>Changes the opponent of the waiting match. The price goes through the bill.</summary>
    public int ChangeOpponent(Bill bill)
    {
        if (State.Match is not { } match) return NetWorkErrorCode.INVALID_PARAM;
        if (Status != ArenaStatus.OPENING) return NetWorkErrorCode.ARENA_END;

        var (free, paid) = (Season?.FreeFreshBattlePlayer ?? 0, StoreGoods.Numbers(Season?.FreshConusme, '_'));
        if (match.Changes >= free + paid.Count) return NetWorkErrorCode.ARNEA_SWITCH_NO_TIMES;
        if (match.Changes >= free
            && !StoreGoods.Team(Player, paid[match.Changes - free]).TrueForAll(item => bill.Pay(item.itemId, item.itemNum)))
            return NetWorkErrorCode.USER_RESOURCE_NOTENOUGH;

        match.Changes++;
        new ArenaMatching(Player, Week, State).Fill(match, (int)Score(match.Theme, match.IsFirst).totalScore);
        return NetWorkErrorCode.OK;
    }

    /// <summary>The player chooses anew whether to skip a battle that was left before it began.</summary>
    private void ReturnSkipCard()
    {
        if (State.Match is not { HasSkipCard: true } match) return;

        match.HasSkipCard = false;
        Player.Goods.ChangeAside(() => Player.Goods.Add(SkipCard, 1));
    }

    private void Join()
    {
        JoinWeek();
        State.BestRankOfWeek = State.BestRankOfSeason = Rank;
    }

    private void JoinWeek() => (State.Week, State.Round, State.Season) = (Week.Number, Week.Round, Week.Season);

    /// <summary>
    /// A week that lies ahead was begun by a clock that was ahead, or one that is behind now. It counts as the week in which the clock was
    /// set back: that one's end pays what was won, but takes no honor and ends no season, nor does it when the clock gets there again.
    /// </summary>
    private void StartWeek()
    {
        var isAhead = State.Week > Week.Number;
        var isNew = !isAhead && State.WeekAhead != Week.Number;
        if (isAhead) (State.WeekAhead, State.Week) = (State.Week, ArenaWeek.AtSetBack(Player));
        if (isNew || State.BestPlace > 0) Player.Goods.ChangeAside(() => EndWeek(isNew));
        JoinWeek();
        Keep();
    }

    private void EndWeek(bool isNextNew)
    {
        ArenaWeekEnds.Close(this);
        ReturnSkipCard();
        if (isNextNew) LowerHonor();
        State.BestPlace = 0;
        State.WeekWins = 0;
        State.Match = null;
        State.IsNewWeek = true;
        State.BestRankOfWeek = Rank;
    }

    private void LowerHonor()
    {
        State.Honor = Ranks.StartAfter(State.Honor);
        if (State.Round != Week.Round) StartSeason();
    }

    /// <summary>Only a new number makes the tokens that are left those of a past season.</summary>
    private void StartSeason()
    {
        var tokens = Player.Goods.Count(Token);
        if (State.Season < Week.Season && Player.Goods.Spend(Token, tokens)) Player.Goods.Add(Token2, tokens);
        State.BestRankOfLastSeason = State.BestRankOfSeason;
        State.BestRankOfSeason = Rank;
        State.DaysFought = 0;
    }
}
