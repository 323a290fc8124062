using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What the server decides about the daily and weekly tasks.</summary>
internal sealed class TaskRules
{
    /// <summary>The tokens that one exchange costs.</summary>
    public int ExchangePrice { get; init; } = 100;

    public int ExchangesPerWeek { get; init; } = 1;

    /// <summary>The task types whose events are requests to the server, such as draws. Reports of them count nothing.</summary>
    public HashSet<int> CountedByServer { get; init; } = [];

    /// <summary>The function that a player must have unlocked to be given tasks of a type.</summary>
    public Dictionary<int, int> FunctionOfType { get; init; } = [];

    /// <summary>The activity that has to run for tasks of a type. One that was finished before its end stays until it is claimed.</summary>
    public Dictionary<int, ActivityOpenStateType> ActivityOfType { get; init; } = [];
}
