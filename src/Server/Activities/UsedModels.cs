namespace Brenvale.Server;

/// <summary>The models that a player has built, and those that events have asked for, so that the next ones are others.</summary>
internal sealed class UsedModels
{
    /// <summary>The days for which a built model counts as built lately.</summary>
    public const int Memory = 14;

    private const string Name = "modelDays";

    /// <summary>The day on which each was built last.</summary>
    public Dictionary<int, int> Built { get; set; } = [];

    /// <summary>The day on which each was lent last. The player may never come so far as to build it.</summary>
    public Dictionary<int, int> Lent { get; set; } = [];

    /// <summary>The game alone counts what is won in stairs. It is noted here when it is seen first.</summary>
    public HashSet<int> WonInStairs { get; set; } = [];

    public static UsedModels Of(Player player)
    {
        var used = player.Note<UsedModels>(Name);
        foreach (var model in StairModels.Won(player).Where(used.WonInStairs.Add)) used.Built[model] = player.Today;
        return used;
    }

    /// <summary>0 for a day that is long ago.</summary>
    public static int Recent(Player player, Dictionary<int, int> days, int model) =>
        days.TryGetValue(model, out var day) && player.Today - day <= Memory ? day : 0;

    /// <summary>Notes that an event asks for these models today.</summary>
    public void Lend(Player player, IEnumerable<int> models)
    {
        foreach (var model in models) Lent[model] = player.Today;
        Keep(player);
    }

    public void Keep(Player player) => player.Keep(Name, this);

    internal sealed class Counter : IActCounter
    {
        public void Count(Player player, PlayerAct act, int amount, int subject)
        {
            if (act is not (PlayerAct.FinishModel or PlayerAct.BuildSecondWorldLevel) || subject <= 0) return;

            var used = player.Note<UsedModels>(Name);
            used.Built[subject] = player.Today;
            used.Keep(player);
        }
    }
}
