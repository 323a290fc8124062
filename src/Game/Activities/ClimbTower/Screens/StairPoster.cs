/*
 * Announces an active activity and closes itself at once when the activity is not active.
 * Otherwise OnStart fills in the texts and the kit's picture and, if the route has an opening that
 * was not yet shown, plays it after a delay. The start and details buttons both go through
 * LeaveHomeFor, which closes the home screens and the poster before it opens the next screen.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Announces a stair event or climb tower with its kit and its last day.</summary>
public sealed class StairPoster : StairPanel
{
    private const float OpeningDelay = 1;

    public Text ActivityTimeText = null!;
    public Text KitText = null!;
    public RewardPicture KitPicture = null!;
    public SceneObject Opening = null!;

    private StoredBool WasShown => new(Screens.OpeningKey, KeyStore.Account);

    protected override void OnStart()
    {
        if (!Activity.IsActivated())
        {
            Close();
            return;
        }

        ActivityTimeText.Text = Activity.GetPosterTime();
        KitText.Text = KitName;
        KitPicture.ShowKit((Kit)Activity.GetLevelKitId());
        if (Screens.OpeningKey != "" && !WasShown.Value) CallLater(PlayOpening, OpeningDelay);
    }

    private void PlayOpening()
    {
        Opening.SetActive(true);
        // Stored when the opening begins, not when it is scheduled, so a later poster skips it.
        WasShown.Value = true;
    }

    private void LeaveHomeFor(Action open) => Ui.GoTo(() =>
    {
        HomeUi.Close(GameState.MainUI, GameState.KitUI, GameState.KitCategoryPanel, GameState.MyWorld);
        Close();
        open();
    });

    private void OnStartBtnClick()
    {
        PosterReport.Send(Screens.ReportNumber);
        // Starting from the poster does not record participation for a ReleaseTower.
        if (Activity is not ReleaseTower) Activity.RecordParticipation();
        LeaveHomeFor(() =>
        {
            // Kind None means an activity without a tab in the hub, so its board is opened
            // directly.
            if (Activity.Kind == OverallActivityType.None) Ui.ShowUI(Screens.Board);
            else OverallActivityManager.Instance.OpenOverallActivityUI(Activity.Kind);
        });
    }

    private void OnDetailBtnClick() => LeaveHomeFor(Activity.OpenDetails);

    private void OnCloseBtnClick() => Close();
}
