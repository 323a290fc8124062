/*
 * Holds plain values without logic: two ids that start at 0 and a flag that starts false.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.SecondWorld;

/// <summary>Where the second world's screen opens.</summary>
public sealed class CityPanelInfo
{
    [Pending("second world")]
    public int levelId;

    [Pending("second world")]
    public int cityId;

    [Pending("second world")]
    public bool IsOpenGiftPanel;
}
