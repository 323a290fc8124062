namespace Brenvale.Game.Ads;

/// <summary>The edge at which the mediation service puts its banner.</summary>
public enum BannerViewPostion
{
    Top = 1,
    Bottom = 2,
}
