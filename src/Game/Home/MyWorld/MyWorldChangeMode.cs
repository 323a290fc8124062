/*
 * Passes the player's choices on this page to PlayerWorldManager, which holds the rotation and the
 * saved view. The switch is filled from the manager once, in OnStart; after that, changes go only
 * from the switch to the manager.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The settings page for the landmark of my world: whether it turns, and from where it is seen.</summary>
public sealed class MyWorldChangeMode : Component
{
    public Text Info = null!;
    public Toggle FunctionSwitch = null!;

    private static PlayerWorldManager World => PlayerWorldManager.Instance;

    public void OnClickAutoRotateHandler(bool isOn)
    {
        // A value that already matches the world ends here, so filling the switch from the world's
        // own state can't open or close the rotation a second time.
        if (isOn == World.IsAutoRotation()) return;
        if (isOn) World.OpenAutoRotationWorld();
        else World.CloseAutoRotationWorld();
    }

    public void SaveWorldStateHandler()
    {
        World.SaveTargetWorldTransform(Camera.Main.OrNone()?.Owner);
        HomeUi.Toast(TextId.MyWorldViewSaved);
    }

    public void OnClickGoToJourneyPanel() => App.Current.World.FindComponent<BottomPanel>()?.OnClickMainPage();

    public void OnClickWatchTutorial() => UIManager.Instance.ShowUI(GameState.MyWorldChangeModeTutorialPanel);

    protected override void OnStart()
    {
        Info.Text = Texts.Get(TextId.MyWorldChangeModeInfo, Texts.Get(TextId.City));
        FunctionSwitch.IsOn = World.IsAutoRotation();
    }
}
