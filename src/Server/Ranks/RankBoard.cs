using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// The board of a climbing activity: it ranks by the finished models of the activity's kit, then by the time taken. A model is finished
/// for the first time only once, so the board has no rounds, and every activity that returns goes on with it.
/// </summary>
/// <param name="Days">The days that free keys take for the kit. No resident is faster, so the first place is within reach.</param>
/// <param name="StartsWithRound">Everybody's time begins with the round, since players enter only with the first model they win.</param>
internal sealed record RankBoard(int Id, ActivityOpenStateType Activity, ActRankListType Type, int Days, bool StartsWithRound = false)
{
    private const int MostDays = 20;

    private static readonly RankBoard[] All =
    [
        new(80, ActivityOpenStateType.ClimbTowerDiversified, ActRankListType.ClimbTowerDiversified, Days: 4),
        new(1, ActivityOpenStateType.ClimbTowerAroundWorld, ActRankListType.None, Days: 5, StartsWithRound: true),
        new(20008, ActivityOpenStateType.PuzzleModel, ActRankListType.PuzzleModel, Days: 2),
    ];

    public static RankBoard? Find(int id) => Array.Find(All, board => board.Id == id);

    /// <summary>The models of the kit, without the one that is all of them together.</summary>
    public int LevelsOf(Visitor visitor) =>
        visitor.Tables.Rows<LevelKit_LevelKit>().Find(kit => kit.Id == Calendar.RoundOf(visitor, Activity).Kit) is { } kit
            ? Character.Numbers(kit.LevelArray).Count
            : 0;

    /// <summary>The list as a player sees it: the rivals start together with the player, and stop at the end of the same round.</summary>
    public RankList Open(Player player)
    {
        var (levels, start) = (LevelsOf(player), player.Past(BoardEntry.Of(player, this).Start));
        if (start == 0 && StartsWithRound) start = Calendar.RoundOf(player, Activity).StartTime;
        var round = Calendar.RoundAt(player, Activity, DateTimeOffset.FromUnixTimeMilliseconds(start));
        // A journey to another time zone, or a clock that was set back, can put the start into a pause.
        if (!round.IsRunning) round = Calendar.RoundAt(player, Activity, round.NextStart);
        var untilEnd = round.EndTime - start;
        var played = start == 0 ? 0 : Math.Min(player.Now.ToUnixTimeMilliseconds() - start, untilEnd);
        return new RankList(player, $"board/{Id}", period: 0, resident => ResultOf(resident, levels, played, untilEnd));
    }

    /// <summary>
    /// What the resident has built of the kit in the time that the player has had; null before the first model. Who can't finish the kit in
    /// this round builds only one, and so takes no good place from the player.
    /// </summary>
    /// <param name="untilEnd">The time from the player's start to the end of the round.</param>
    private RankResult? ResultOf(Resident resident, int levels, long played, long untilEnd)
    {
        if (levels == 0 || resident.Rule.Progress == 0) return null;

        var most = TimeOf(resident, levels, levels) <= untilEnd ? levels : 1;
        var built = Enumerable.Range(1, most).LastOrDefault(models => TimeOf(resident, models, levels) <= played);
        return built > 0 ? new(resident.UserId, built, TimeOf(resident, built, levels)) : null;
    }

    /// <summary>The time after which a resident has built so many models: irregular, but never two at once.</summary>
    private long TimeOf(Resident resident, int models, int levels)
    {
        const double mostHaste = 0.95;
        var kit = TimeSpan.FromDays(Days + (MostDays - Days) * resident.Draw($"board/{Id}"));
        var haste = models < levels ? mostHaste * resident.Draw($"board/{Id}/{models}") : 0;
        return (long)(kit * (models - haste) / levels).TotalMilliseconds;
    }
}
