using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>An event's tab in the activity bar. It loads anew when another day or the VIP gift has brought free turns.</summary>
public abstract class EventTab : Component
{
    private bool isLocked;

    public Text TimeText = null!;
    public SceneObject HelpBtn = null!;

    protected abstract CalendarActivity Activity { get; }

    protected abstract VipEnterType Vip { get; }

    /// <summary>Asks the server, and shows its answer.</summary>
    public abstract void Load();

    /// <summary>Keeps the player on the tab while a turn is under way: nothing in the activity bar takes touches.</summary>
    public void Block(bool isOn)
    {
        if (isLocked == isOn) return;

        isLocked = isOn;
        OverallActivityManager.Instance.InputBlocked.Raise(isOn);
    }

    protected override void OnStart()
    {
        this.Listen(OverallActivityManager.Instance.ReminderClosed, GreetVip);
        NewDayReload.Add(this, LoadOnNewDay, () => !isLocked && UIManager.Instance.GetCurrentState() == GameState.OverallActivtyBar);
        var gifts = ActivityVipGifts.Instance;
        this.Listen(gifts.PackReceived, _ => Load());
        Countdown.Show(TimeText, Activity.End ?? default);
        if (!Activity.IsFinished()) Load();
    }

    protected override void OnDestroyed() => Block(false);

    /// <summary>Shows the guide, or else the VIP gift, unless the countdown to the event's end greets the player already.</summary>
    private protected void Greet(EventGuide guide)
    {
        if (!guide.TryStart() && !UIManager.Instance.IsOpenPanel(GameState.ActivityCountdownPanel)) GreetVip();
    }

    private void GreetVip()
    {
        if (!Activity.IsFinished()) VipGreeting.ShowGift(Vip);
    }

    private void LoadOnNewDay()
    {
        if (!Activity.IsFinished()) Load();
    }
}
