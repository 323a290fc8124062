/*
 * Turns one raw table row into typed read-only values once, at construction, so that GuideHelper
 * can look up, order, start and close guides without parsing cells again.
 */
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Progress;

/// <summary>One row of the guide table.</summary>
public sealed class GuideBaseData(GuideAll_GuideConfig row)
{
    public GuideIdType Id { get; } = (GuideIdType)row.Id;

    public string GuideKey { get; } = row.GuideKey ?? "";

    /// <summary>Another stored flag that marks the guide as finished.</summary>
    public string GuideFinishKey { get; } = row.GuideFinishKey ?? "";

    public bool IsOpen { get; } = row.IsOpen != 0;

    /// <summary>
    /// Only 1 forces the guide, whereas any nonzero IsOpen opens it.
    /// </summary>
    public bool IsForce { get; } = row.IsForce == 1;

    public int Priority { get; } = row.Priority;

    public int TotalStep { get; } = row.TotalStep;

    public int EndStep { get; } = row.EndStep;

    /// <summary>A kind without a number is left out.</summary>
    public IReadOnlyList<GuideCondition> OpenConditions { get; } =
        [.. GuideCondition.Numbers(row.TypeOpen).Zip(GuideCondition.Numbers(row.NumOpen), GuideCondition.Of)];

    public IReadOnlyList<GuideAllScene> SceneOpenList { get; } = [.. GuideCondition.Numbers(row.SceneOpen).Select(id => (GuideAllScene)id)];

    /// <summary>
    /// One cell holds kind and number: "6_30" gives FinishLevel here and 30 in NumTypeClose, and an
    /// empty cell gives None and 0.
    /// </summary>
    public GuideCloseCondition TypeClose { get; } = (GuideCloseCondition)GuideCondition.Numbers(row.TypeClose).ElementAtOrDefault(0);

    public int NumTypeClose { get; } = GuideCondition.Numbers(row.TypeClose).ElementAtOrDefault(1);
}
