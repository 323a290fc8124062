using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>A stair event with keys by the hundred, some of which can be won in other levels.</summary>
public abstract class StairEvent : StairActivity
{
    /// <summary>The keys for a level, and for the way up to the next stair.</summary>
    internal const int LevelPrice = 150;

    /// <summary>The keys that a new day tops up to.</summary>
    internal const int MostFreeKeys = 300;

    /// <summary>The keys that levels outside the event bring in a day.</summary>
    internal const int MostKeysFromLevels = 150;

    internal const int KeysOfACityLevel = 50;
    private const int KeyItem = 3;

    private readonly StoredInt keysFromLevels;

    private protected StairEvent(StairRules rules)
        : base(rules with { FreeKeys = MostFreeKeys, Price = LevelPrice, StartsOnSecondDay = true }) =>
        keysFromLevels = Number("CurrentUpStairKeyFromLevelData");

    /// <summary>Where its keys come from in the reports of currencies.</summary>
    protected abstract int KeyScene { get; }

    /// <summary>City levels still bring keys today.</summary>
    public bool CanEarnKeys => keysFromLevels.Value < MostKeysFromLevels;

    public override bool CanGetKeysToday() => base.CanGetKeysToday() || CanEarnKeys;

    /// <summary>A finished city level brings keys to every event that runs.</summary>
    public static void OnCityLevelFinished()
    {
        foreach (var running in ActivityManagers.All<StairEvent>().Where(stairs => stairs.IsUnderWay))
            running.ChangeKeyFromLevel(KeysOfACityLevel);
    }

    /// <summary>Gives keys for a level outside the event, as many as the day and the stock allow.</summary>
    public void ChangeKeyFromLevel(int changeCount)
    {
        var count = Math.Min(changeCount, Math.Min(MostKeysFromLevels - keysFromLevels.Value, MostFreeKeys - GetHadKeyCount()));
        if (count <= 0) return;

        ChangeUpStairKeyCount(count);
        keysFromLevels.Value += count;
        OstrelMgr.Instance.SendGamesCurrencyReport(KeyScene, KeyItem, count);
    }

    private protected override void OnNewDay() => keysFromLevels.Value = 0;
}
