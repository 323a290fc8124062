namespace Brenvale.Server;

/// <summary>Notes the models that a player has built or been asked for by events, so that the next ones are others.</summary>
internal sealed class UsedModels : IActCounter
{
    private const string Name = "usedModels";

    /// <summary>Each once, the latest last.</summary>
    public static List<int> Of(Player player) => player.Note<List<int>>(Name);

    public static void Add(Player player, List<int> models) => player.Keep(Name, Of(player).Except(models).Concat(models).ToList());

    public void Count(Player player, PlayerAct act, int amount, int subject)
    {
        if (act == PlayerAct.FinishModel && subject > 0) Add(player, [subject]);
    }
}
