/*
 * Fills an event's poster once, when it starts, from the calendar activity that belongs to Kind,
 * and closes itself on either button. Kind picks the event to show and open, while State is only
 * used to close the poster, so the two have to be set to match.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Board;

/// <summary>Announces an event with its dates and its kit, and leads to its tab.</summary>
public sealed class EventPosterPanel : Component
{
    /// <summary>The event.</summary>
    public OverallActivityType Kind;

    /// <summary>The state that the announcement is opened as.</summary>
    public GameState State;

    public Text ActivityTimeText = null!;
    public Text KitNameText = null!;
    public RewardPicture KitImage = null!;

    private CalendarActivity? Activity => OverallActivityManager.Instance.GetActivity(Kind) as CalendarActivity;

    protected override void OnStart()
    {
        // Without a calendar activity of this kind, the texts and the picture stay as they are.
        if (Activity is not { } activity) return;

        var kit = (Kit)activity.GetLevelKitId();
        ActivityTimeText.Text = Texts.Labelled(TextId.EventTime, activity.GetActivityDateStr());
        KitNameText.Text = LevelNames.Of(kit);
        KitImage.ShowKit(kit);
    }

    private void OnStartBtnClick()
    {
        HomeUi.Close(GameState.MainUI, GameState.KitUI, GameState.KitCategoryPanel, State, GameState.MyWorld);
        OverallActivityManager.Instance.OpenOverallActivityUI(Kind);
    }

    private void OnCloseBtnClick() => HomeUi.Close(State);
}
