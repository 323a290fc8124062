namespace Brenvale.Game.SecondWorld;

/// <summary>Where the second world's screen opens.</summary>
public sealed class CityPanelInfo
{
    /// <summary>The level to scroll to, when no city is named.</summary>
    public int LevelId;

    public int CityId;

    public bool IsOpenGiftPanel;
}
