namespace Brenvale.Game.Home;

/// <summary>An activity or a shop in which the player gets levels that no city or kit sells.</summary>
internal interface ILockedLevels : IKitPlace
{
    /// <summary>Where the card of a locked level leads; null for a level that is not got here.</summary>
    LevelRoute? RouteTo(LevelEntry entry);
}
