using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Home;

/// <summary>Refreshes all entrances below its object. Their layout group closes the gaps that hidden ones leave.</summary>
public abstract class EntranceColumn : Component
{
    public void ResetChildPostion()
    {
        foreach (var entrance in Owner.GetAllBelow<ActivityEnterBase>(withInactive: true)) entrance.IsShow();
    }

    protected override void OnStart()
    {
        this.ListenToNotice("On_MainPanelActivityEnterFresh", ResetChildPostion);
        this.ListenToNotice("On_RemoveAdSuccess", ResetChildPostion);
        ResetChildPostion();
    }
}
