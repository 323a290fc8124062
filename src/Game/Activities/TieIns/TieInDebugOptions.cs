/*
 * Forces both tie-in managers on for debugging. Each option passes through SwitchOn, which sets
 * the state of both managers and only then raises the signal of the home entrances. The state
 * lives in properties of the managers; nothing is stored here.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.TieIns;

/// <summary>Switches the two tie-ins on until the game ends.</summary>
public sealed class TieInDebugOptions : IDebugOptions
{
    private const int Days = 14;

    private static TieInManager[] Lines => [TamberloManager.Instance, EntityModelManager.Instance];

    /// <summary>Also shows their entrance and the buttons to join, replay and redeem.</summary>
    public bool TieInHiddenButtons
    {
        // Reading the first manager is enough while the setter writes the same value to both.
        get => Lines[0].ShowsHiddenButtons;
        set
        {
            foreach (var line in Lines) line.ShowsHiddenButtons = value;
            SwitchOn();
        }
    }

    public void ShowTieIns()
    {
        SwitchOn();
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.Tamberlo);
    }

    public void ShowTamberloPopUp() => Show(GameState.TamberloPopPanel);

    public void ShowEntityModelPopUp() => Show(GameState.EntityModelPopPanel);

    private static void Show(GameState popUp)
    {
        SwitchOn();
        UIManager.Instance.ShowUI(popUp);
    }

    private static void SwitchOn()
    {
        // The end date is set as well, because the time left is counted from it: switched on at
        // noon on the 3rd, the tie-ins end as the 17th begins.
        foreach (var line in Lines) (line.IsSwitchedOn, line.EndDate) = (true, TimeManager.Now.Date.AddDays(Days));
        HomeEntrances.Instance.Changed.Raise();
    }
}
