/*
 * Shows the time an activity has left, either as a number of days or as a notice that it ends
 * today. Init only keeps the data, and OnStart writes the labels from it, so the data must be
 * there before the panel starts. A click on the background hides the panel and then raises
 * ReminderClosed.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Ui;

/// <summary>Tells how many days an activity has left.</summary>
public sealed class ActivityCountdownPanel : DataPanelBase
{
    public Text CountdownText = null!;
    public Text TodayEndText = null!;
    public RewardPicture ActivityPicture = null!;

    private ActivityCountdownData? countdownData;

    public override void Init(object? data) => countdownData = data as ActivityCountdownData;

    public override void Reset()
    {
    }

    public void OnBgClick()
    {
        UIManager.Instance.HideUI(GameState.ActivityCountdownPanel);
        OverallActivityManager.Instance.ReminderClosed.Raise();
    }

    protected override void OnStart()
    {
        // Data of another type became null in Init; the layout then stays as it is.
        if (countdownData is not { } data) return;

        ActivityPicture.ShowActivity(data.ActivityType, (Kit)data.KitId);
        // The kit's name goes first, and the activity's own is used when the kit is unknown.
        var nameId = PlayerDataManager.Instance.GetKitDataById((Kit)data.KitId)?.KitNameID
            ?? OverallActivityManager.Instance.GetNameActivityIdWithActType(data.ActivityType);
        var name = nameId > 0 ? Texts.Get(nameId) : "";
        CountdownText.Text = Texts.Get(TextId.EndsIn, name)
            + $"<b><size=50><color=#F1683e>{data.LeftDays}{Texts.Get(TextId.Days).TrimEnd()}</color></size></b>";
        TodayEndText.Text = Texts.Get(TextId.EndsToday, name);
        // One label shows at a time: 3 days left shows the countdown, 0 the other text.
        CountdownText.Owner.SetActive(data.LeftDays > 0);
        TodayEndText.Owner.SetActive(data.LeftDays <= 0);
        if (data.ActivityType != OverallActivityType.None) OverallActivityManager.Instance.SetActivityCountdownPanelShow(data.ActivityType);
    }
}
