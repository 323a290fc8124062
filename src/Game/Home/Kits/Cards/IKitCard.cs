namespace Brenvale.Game.Home;

/// <summary>An activity, a draw or a shop with kits of its own, which the catalogue shows in the box of an activity.</summary>
internal interface IKitCard : IKitPlace
{
    /// <summary>Two can share a play mode, and then differ by the kit.</summary>
    /// <param name="mode">How a level of the kit is won.</param>
    bool HasBox(Kit kit, PlayMode mode);

    /// <summary>The same for the recommended kits.</summary>
    bool IsRecommended(Kit kit, PlayMode mode) => HasBox(kit, mode);

    /// <summary>What the box says; null for a kit of which there is nothing to say.</summary>
    /// <param name="mode">How the kit is won.</param>
    ActivityKitState? StateOf(Kit kit, PlayMode mode);
}
