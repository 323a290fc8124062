using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Announces an event with its dates and its kit, and leads to its tab or its kit.</summary>
public class EventPosterPanel : Component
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
        if (Activity is not { } activity || !activity.IsActivated())
        {
            HomeUi.Close(State);
            return;
        }

        var kit = (Kit)activity.GetLevelKitId();
        ActivityTimeText.Text = activity.GetPosterTime();
        KitNameText.Text = LevelNames.Of(kit);
        KitImage.ShowKit(kit);
    }

    /// <summary>The player sets off for the event.</summary>
    protected virtual void Report()
    {
    }

    private void LeaveHomeFor(Action open) => UIManager.Instance.GoTo(() =>
    {
        HomeUi.Close(GameState.MainUI, GameState.KitUI, GameState.KitCategoryPanel, State, GameState.MyWorld);
        open();
    });

    private void OnStartBtnClick()
    {
        Report();
        LeaveHomeFor(() => OverallActivityManager.Instance.OpenOverallActivityUI(Kind));
    }

    private void OnDetailBtnClick()
    {
        LeaveHomeFor(() => Activity?.OpenDetails());
    }

    private void OnCloseBtnClick() => HomeUi.Close(State);
}
