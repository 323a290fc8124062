using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Hub;

/// <summary>
/// Spares prepared players what an event greets with, plays half of it for a veteran, and opens its dialogs with something to show.
/// </summary>
public abstract class EventPlayerSetup(OverallActivityType activity, string announcedKey, GuideIdType guide) : IPlayerSetup
{
    public void Advance(PlayerStage stage)
    {
        foreach (var key in new[] { announcedKey, OverallActivityManager.Instance.GetActPopCountdownTimeKey(activity) })
            new DailyFlag(key).SetUntil(TimeManager.Now.AddYears(100));
        if (stage == PlayerStage.Rich) GuideHelper.Instance.ForceFinishModule(guide, true);
        if (stage == PlayerStage.Veteran && OverallActivityManager.Instance.GetActivity(activity)?.IsOverAllActivated() == true) PlayHalf();
    }

    public virtual bool TryOpen(GameState state)
    {
        if (DataOf(state) is not { } data) return false;

        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, data);
        return true;
    }

    /// <summary>Plays a part of the round that runs.</summary>
    protected abstract void PlayHalf();

    /// <summary>The input of a dialog that needs one, else null.</summary>
    protected abstract object? DataOf(GameState state);
}
