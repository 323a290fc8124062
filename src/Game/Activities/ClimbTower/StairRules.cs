using System.Collections.Immutable;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What tells one stair event or climb tower from the others.</summary>
/// <param name="Id">Its row, and the end of its stored keys.</param>
/// <param name="StoredKeys">How its stored keys begin.</param>
internal sealed record StairRules(int Id, ActivityOpenStateType OpenState, OverallActivityType Kind, string StoredKeys)
{
    public StairTables Tables { get; init; } = new UpStairTables();

    /// <summary>How its levels are entered; null for an activity without levels.</summary>
    public PuzzleLevelEnterType? Route { get; init; }

    /// <summary>How the levels of its kits are won.</summary>
    public required PlayMode KitMode { get; init; }

    /// <summary>The number of the picture on its kits; null when each has its own.</summary>
    public int? KitIcon { get; init; }

    /// <summary>Its place among the activities that claim a kit.</summary>
    public int KitPlace { get; init; } = int.MaxValue;

    /// <summary>The stored keys that break the pattern, by what they would be called without a beginning.</summary>
    public ImmutableDictionary<string, string> OddKeys { get; init; } = ImmutableDictionary<string, string>.Empty;

    /// <summary>The keys that a new day tops up to.</summary>
    public int FreeKeys { get; init; } = 2;

    /// <summary>A new day takes away what is left over.</summary>
    public bool ResetsKeys { get; init; }

    public int LeastKeys { get; init; } = int.MinValue;

    public int MostKeys { get; init; } = int.MaxValue;

    /// <summary>The keys for a level, which a won level gives back, and for the way up to the next stair.</summary>
    public int Price { get; init; } = 1;

    /// <summary>The diamonds for the day's purchases of keys, one after another.</summary>
    public ImmutableArray<int> KeyPrices { get; init; } = [20, 30, 50];

    /// <summary>Closed on a player's first day.</summary>
    public bool StartsOnSecondDay { get; init; }

    public FunctionIdType? Function { get; init; }

    /// <summary>What the daily tasks on the device call it.</summary>
    public DailyTaskActivityType DailyActivity { get; init; }
}
