namespace Brenvale.Game.Home;

/// <summary>The ways to find a kit, numbered as the analytics know them.</summary>
internal enum KitFinder
{
    Search = 1,
    RecentPlay = 2,
    Gold = 3,
    Diamond = 4,
    UnLockNotFinish = 5,
}
