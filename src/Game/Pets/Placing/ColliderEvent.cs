using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>Says what a tap on this object means.</summary>
public sealed class ColliderEvent : Component
{
    public ColliderEventEnum EventEnum;

    /// <summary>Which one of its kind it is, counted from 1.</summary>
    public int EventParam;

    /// <summary>The placed piece that this object is a part of.</summary>
    [ReturnsLive]
    public DecorateObjItem? Piece => Owner.GetAbove<DecorateObjItem>(withInactive: true);
}
