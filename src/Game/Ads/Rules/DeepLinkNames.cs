namespace Brenvale.Game.Ads;

/// <summary>What a link into the game leads to.</summary>
public enum DeepLinkNames
{
    Defailt = 0,
    ReturnGift = 1,
}
