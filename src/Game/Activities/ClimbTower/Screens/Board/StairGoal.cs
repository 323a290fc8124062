using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The kit at the top of a stair event, which celebrates each stair that is won.</summary>
public sealed class StairGoal : StairPanel
{
    /// <summary>Seen in the activity bar until the kit is won.</summary>
    public SceneObject KitLock = null!;

    public ParticleEffect Fanfare = null!;

    protected override void OnStart()
    {
        KitLock.SetActive(!Activity.IsFinished() && Ui.IsOpenPanel(GameState.OverallActivtyBar));
        if (Activity.IsStairFinished(Math.Max(Activity.GetCurrentBattleStairIndex(), 0))) Fanfare.Play();
        if (Activity.IsFinished() && Activity.Kind == OverallActivityType.None) TellFinished();
    }

    /// <summary>For boards outside the activity bar, whose cover says so for the others.</summary>
    private void TellFinished() => Ui.ShowDialog(new(Texts.Get(TextId.StairEventFinished))
    {
        YesText = Texts.Get(TextId.ToTheKit),
        OnYes = GoToKit,
    });

    private void GoToKit()
    {
        HomeUi.Close(Screens.Board);
        Activity.OpenDetails();
    }
}
