using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The strip above an event's tab.</summary>
public abstract class EventTopInfo : Component
{
    public SceneObject Coins = null!;

    /// <summary>What shows the count of these goods; coins stand for what is not counted on the tab.</summary>
    public virtual SceneObject PlaceOf(GoodsType goods) => Coins;
}
