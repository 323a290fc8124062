/*
 * Turns a row of the unlock table into typed conditions once, at construction, and judges them
 * anew at each call of IsUnlocked.
 */
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Progress;

/// <summary>One row of the unlock table.</summary>
public sealed class FunctionUnlockData
{
    private const int NoNumber = -1;

    private readonly List<GuideCondition> conditions;

    public FunctionUnlockData(GuideAll_UnlockConfig row)
    {
        IdType = (FunctionIdType)row.FeatureId;
        UnlockAnimation = row.UnlockAanimation;
        // Has to be set before the conditions, which take their numbers from it by position.
        ConditionNumList = GuideCondition.Numbers(row.UnlockNum);
        conditions = [.. GuideCondition.Numbers(row.UnlockType)
            .Select((kind, i) => GuideCondition.Of(kind, i < ConditionNumList.Count ? ConditionNumList[i] : NoNumber))];
    }

    public FunctionIdType IdType { get; }

    public IReadOnlyList<int> ConditionNumList { get; }

    public int UnlockAnimation { get; }

    /// <summary>True when some condition holds and none fails. One without a number holds.</summary>
    public bool IsUnlocked()
    {
        var isUnlocked = false;
        foreach (var condition in conditions)
        {
            // A null verdict neither fails nor unlocks: true with null gives true, null alone
            // gives false.
            var verdict = condition.Number == NoNumber ? true : condition.Holds();
            if (verdict == false) return false;
            isUnlocked |= verdict == true;
        }

        return isUnlocked;
    }
}
