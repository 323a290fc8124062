using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Board;

/// <summary>Keeps the player on an event's tab while a turn is under way: nothing in the activity bar takes touches.</summary>
internal sealed class BarLock
{
    private bool isOn;

    public void Set(bool isLocked)
    {
        if (isOn == isLocked) return;

        isOn = isLocked;
        OverallActivityManager.Instance.DisableOtherEventCallback?.Invoke(isLocked);
    }
}
