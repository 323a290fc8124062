using Brenvale.Game.Kits;
using Brenvale.Game.Player;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>A stair event with keys by the hundred, some of which can be won in other levels.</summary>
public abstract class StairEvent : StairActivity
{
    private const int MostKeysFromLevels = 150;
    private const int MostKeysAtOnce = 300;
    private const int KeyItem = 3;

    private readonly StoredInt keysFromLevels;

    private protected StairEvent(StairRules rules)
        : base(rules with { FreeKeys = MostKeysAtOnce, Price = 150, StartsOnSecondDay = true }) =>
        keysFromLevels = Number("CurrentUpStairKeyFromLevelData");

    /// <summary>Where its keys come from in the reports of currencies.</summary>
    protected abstract int KeyScene { get; }

    /// <summary>The keys that other levels have brought today.</summary>
    public int GetCurrentLevelKeyCount() => keysFromLevels.Value;

    public override bool CanGetKeysToday() => base.CanGetKeysToday() || keysFromLevels.Value < MostKeysFromLevels;

    /// <summary>Gives keys for a level outside the event, as many as the day and the stock allow.</summary>
    public void ChangeKeyFromLevel(int changeCount)
    {
        var count = Math.Min(changeCount, Math.Min(MostKeysFromLevels - keysFromLevels.Value, MostKeysAtOnce - GetHadKeyCount()));
        if (count <= 0) return;

        ChangeUpStairKeyCount(count);
        keysFromLevels.Value += count;
        OstrelMgr.Instance.SendGamesCurrencyReport(KeyScene, KeyItem, count);
    }

    private protected override void OnNewDay() => keysFromLevels.Value = 0;
}
