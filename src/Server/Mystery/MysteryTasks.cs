/*
 * Runs one kind of expedition task for a player: lists the tasks, checks who may go, and pays at
 * once for those that are manned. The constructor joins the table rows of the kind with the stored
 * day and the owned characters. Send takes a team chosen by the player and SendAll forms teams
 * itself, but both end in Finish, which marks the task done, uses up the characters and gives the
 * goods. Done and Sent of the day are the shared state, so each finished task narrows what the
 * next call accepts.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's tasks of one kind during one request. What sends characters answers a result code.</summary>
internal sealed class MysteryTasks
{
    public const int Levels = 1;
    public const int Stars = 2;
    public const int Token = 901;

    private readonly Player player;
    private readonly MysteryDay day;
    private readonly int kind;
    private readonly Bill bill;
    private readonly List<MysteryBattleItemData> all;
    private readonly List<Character> owned;

    public MysteryTasks(Player player, MysteryState state, int kind)
    {
        this.player = player;
        this.kind = kind;
        day = state.DayOf(kind);
        bill = new Bill(player);
        // Rows of both tables are read through one type. Anything but Levels reads the stars, and
        // DayOf above adds a day for whatever kind it is given, so a kind should pass IsKind
        // before it comes here.
        IEnumerable<SecretLevel_SecretLevel> rows =
            kind == Levels ? player.Tables.Rows<SecretLevel_SecretLevel>() : player.Tables.Rows<SecretLevel_SecretStar>();
        all = [.. rows.Select(MysteryBattleItemData.Of)];
        owned = [.. Character.All(player).Where(character => character.IsOwned)];
    }

    /// <summary>What the tasks of this request have paid.</summary>
    public List<SecretReward> Rewards { get; } = [];

    public List<CBagItem> Totals => bill.Totals;

    /// <summary>
    /// Evaluated anew at each use, so it follows Sent as that grows. Sent belongs to the day of one
    /// kind: a character sent for Levels can still go for Stars.
    /// </summary>
    private IEnumerable<Character> Free => owned.Where(character => !day.Sent.Contains(character.Row.Id));

    public static bool IsKind(int kind) => kind is Levels or Stars;

    public MysteryBattleData Describe()
    {
        // The status is worked out from Done at each call, so a description made after Send shows
        // the new state.
        all.ForEach(task => task.status = day.Done.Contains(task.id) ? 1 : 0);
        return new() { secretId = kind, fightedCharList = day.Sent, levelDataList = all };
    }

    public int Send(int id, List<int> characters)
    {
        if (all.Find(task => task.id == id) is not { } task || !IsOpen(task)) return NetWorkErrorCode.MYSTERY_TASK_CLOSED;
        if (characters.Count == 0 || characters.Count > task.rolePositionCount || characters.Distinct().Count() < characters.Count)
            return NetWorkErrorCode.INVALID_PARAM;
        // All checks come before Finish, so one unfit or already sent character refuses the whole
        // team and nothing changes.
        if (!characters.TrueForAll(sent => Free.Any(free => free.Row.Id == sent && Fits(free, task))))
            return NetWorkErrorCode.MYSTERY_CHARACTER_UNFIT;

        Finish(task, characters);
        return NetWorkErrorCode.OK;
    }

    /// <summary>One character for each task, the hardest first, and then more for the places that are left.</summary>
    public int SendAll(List<int> ids)
    {
        // Ids that are unknown, done or still locked are dropped without a refusal.
        var open = all.Where(task => ids.Contains(task.id) && IsOpen(task)).OrderByDescending(task => task.id).ToList();
        var free = Free.ToList();
        var teams = open.ToDictionary(task => task, _ => new List<int>());
        // Each round offers one more place. With tasks of 3 and 1 places there are three rounds,
        // and the second task takes part only in the first. DefaultIfEmpty makes the maximum 0
        // when no task is open.
        for (var place = 0; place < open.Select(task => task.rolePositionCount).DefaultIfEmpty().Max(); place++)
        {
            foreach (var (task, team) in teams.Where(pair => pair.Value.Count == place && place < pair.Key.rolePositionCount))
            {
                if (free.Find(character => Fits(character, task)) is not { } chosen) continue;

                // Without this, one character could join several teams, as Sent doesn't change
                // until Finish.
                free.Remove(chosen);
                team.Add(chosen.Row.Id);
            }
        }

        foreach (var (task, team) in teams.Where(pair => pair.Value.Count > 0)) Finish(task, team);
        return Rewards.Count > 0 ? NetWorkErrorCode.OK : NetWorkErrorCode.MYSTERY_NOBODY_FREE;
    }

    /// <summary>Which cities and levels are done, only the game knows.</summary>
    private bool IsOpen(MysteryBattleItemData task) => !day.Done.Contains(task.id) && owned.Count >= task.unlockRoleCount;

    private static bool Fits(Character character, MysteryBattleItemData task)
    {
        // Stars and sparks become one number of steps: 3 stars and 2 sparks need 3 * StepsPerStar
        // + 2.
        var (stars, sparks) = task.NeededStars;
        return character.State.Level >= task.dispatchRoleLevel && character.State.StarStep >= stars * CharacterState.StepsPerStar + sparks;
    }

    private void Finish(MysteryBattleItemData task, List<int> team)
    {
        day.Done.Add(task.id);
        day.Sent.AddRange(team);
        var isVip = MonthCard.IsRunning(player);
        // Only the item of rewardID grows with the team's size and the month card; the goods of
        // rewardTeamId are paid as StoreGoods lists them.
        var grown = task.Raised(task.rewardNumber, isVip) + task.AddedBy(team.Count, isVip);
        List<CBagItem> paid = [.. StoreGoods.Team(player, task.rewardTeamId), StoreGoods.Item(task.rewardID, grown)];
        paid.ForEach(item => bill.Give(item.itemId, item.itemNum));
        Rewards.Add(new(task.id, paid));
        player.Did(kind == Levels ? PlayerAct.DispatchForLevels : PlayerAct.DispatchForStars);
        player.Did(PlayerAct.Dispatch);
    }
}
