using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The items and the teams of the lucky wheel, as the tables have them.</summary>
internal sealed class TurnTablePool
{
    public const int Kinds = 5;

    private readonly Dictionary<int, TrunTableConfig_TurnTableItem> items =
        LocalModelManager.Instance.TrunTableConfig_TurnTableItem.GetAllBeans().ToDictionary(row => row.ItemId);

    private readonly Dictionary<int, List<(int Item, float Weight)>> teams =
        LocalModelManager.Instance.TrunTableConfig_TurnTableRewardItem.GetAllBeans()
            .ToDictionary(row => row.RewardItemId, row => ParseTeam(row.RewardItem));

    private readonly Dictionary<int, List<int>[]> wheels =
        LocalModelManager.Instance.TrunTableConfig_TurnTableRewardPool.GetAllBeans().ToDictionary(
            row => row.Id, row => new[] { row.FirstReward, row.SecondReward, row.ThirdReward }.Select(IdList.Parse).ToArray());

    private bool? isComplete;

    /// <summary>False, and logged once, when a damaged row leaves a wheel without items.</summary>
    public bool IsComplete => isComplete ??= Check();

    /// <summary>Null for a number that the table lacks.</summary>
    public TrunTableConfig_TurnTableItem? Find(int item) => items.GetValueOrDefault(item);

    public IReadOnlyList<(int Item, float Weight)> TeamOf(int team) => teams.GetValueOrDefault(team) ?? [];

    /// <summary>The teams of a new wheel. The wheels of a kind take turns.</summary>
    /// <param name="turn">How many wheels of that kind there were before it.</param>
    public List<int> TeamsOf(int kind, int turn) => [.. wheels[kind].Select(part => part[turn % part.Count])];

    private static List<(int Item, float Weight)> ParseTeam(string text) =>
    [
        .. text.Split('|').Select(entry => entry.Split('_')).Where(entry => entry.Length == 2)
            .Select(entry => (IdList.Number(entry[0]), float.TryParse(entry[1], CultureInfo.InvariantCulture, out var weight) ? weight : 0))
            .Where(entry => entry is (> 0, > 0)),
    ];

    private bool Check()
    {
        var hasAll = Enumerable.Range(1, Kinds).All(kind => wheels.TryGetValue(kind, out var parts)
            && parts.All(part => part.Count > 0 && part.TrueForAll(HasItems)));
        if (!hasAll) Log.Warning("The lucky wheel stays closed, since a row of its tables is damaged.");
        return hasAll;
    }

    private bool HasItems(int team) => TeamOf(team).Count > 0 && TeamOf(team).All(entry => Find(entry.Item) is not null);
}
