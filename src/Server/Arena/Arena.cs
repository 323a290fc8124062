using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// One player's arena during one request. It begins the week if the player was last there in another; <see cref="Keep"/> stores what was
/// changed.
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
        (ThisWeek, ThisSeason) = (State.Weeks.Of(Week.Number), State.Seasons.Of(Week.Round));
        ThisWeek.Number = Week.Number;
        Tickets = new ArenaTickets(player);
        if (State.Week != 0 && State.Week != Week.Number) EnterWeek();
    }

    public Player Player { get; }

    public ArenaRules Rules { get; }

    public ArenaRanks Ranks { get; }

    public ArenaWeek Week { get; }

    public ArenaState State { get; }

    public ArenaWeekState ThisWeek { get; }

    public ArenaSeasonState ThisSeason { get; }

    /// <summary>The weeks before this one in which the player came.</summary>
    public IEnumerable<ArenaWeekState> PastWeeks => State.Weeks.Values.Where(week => week.Number < Week.Number);

    public ArenaWeekState? LastWeek => PastWeeks.LastOrDefault();

    public ArenaTickets Tickets { get; }

    public ArenaStatus Status => Rules.Weeks > 0 ? Week.StatusAt(Player.Now) : ArenaStatus.NOT_OPEN;

    public int Rank => Ranks.Of(State.Honor);

    /// <summary>The rank that decides what the shop sells.</summary>
    public int ShopRank => Math.Max(State.BestRank(), 1);

    /// <summary>The day on which the season is closed.</summary>
    public DateTimeOffset SeasonEnd => Week.SeasonStart.AddDays(DaysOfSeason);

    public int DaysOfSeason => Rules.Weeks * 7 - 1;

    public CBagItem SkipCards => Player.Goods.Total(SkipCard);

    public BattleArea_ArenaConfig? Season => Player.Tables.Rows<BattleArea_ArenaConfig>().Find(row => row.Id == Week.Season);

    public void Keep() => Player.Keep(Name, State);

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
        ThisWeek.HasMatched = ThisSeason.HasMatched = true;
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

    /// <summary>A wrong clock may lead to an earlier week, or back to one that the player knows: each goes on as it was left.</summary>
    private void EnterWeek()
    {
        State.Weeks.Of(State.Week).LastHonor = State.Honor;
        Player.Goods.ChangeAside(() =>
        {
            ReturnSkipCard();
            if (Week.Number < State.Week)
            {
                ArenaStarts.GiveBack(this);
                return;
            }

            ArenaWeekEnds.Close(this);
            ArenaStarts.Take(this);
        });
        State.Match = null;
        Join();
        Keep();
    }

    private void Join()
    {
        (State.Week, State.Round) = (Week.Number, Week.Round);
        ThisWeek.BestRank = Math.Max(ThisWeek.BestRank, Rank);
        ThisSeason.BestRank = Math.Max(ThisSeason.BestRank, Rank);
    }
}
