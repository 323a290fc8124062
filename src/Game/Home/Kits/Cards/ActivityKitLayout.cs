namespace Brenvale.Game.Home;

/// <summary>The families of activity cards; they differ in what counts as done and in when the activity marker shows.</summary>
internal enum ActivityKitLayout
{
    /// <summary>Done when the activity is finished. All others are done when the kit is unlocked.</summary>
    Finish,
    Unlock,
    Gacha,
    Championships,
    Festival,
    LimitedCollect,
}
