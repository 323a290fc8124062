using Brenvale.Engine;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>Both gachas use the same result screens; this shows the machine of the one that drew.</summary>
public sealed class DailyDrawMachines : Component
{
    public SceneObject DailyMachine = null!;
    public SceneObject TimedMachine = null!;

    protected override void OnEnabled()
    {
        var isTimed = UIManager.Instance.IsOpenPanel(GameState.DailyTimeGachaPanel);
        DailyMachine.SetActive(!isTimed);
        TimedMachine.SetActive(isTimed);
    }
}
