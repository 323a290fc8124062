namespace Brenvale.Game.Ads;

/// <summary>How a player is treated by the rules for ads.</summary>
public enum AdUserType
{
    Normal = 1,
    IAA = 2, // came through an ad campaign and pays by watching ads
    IAP = 3, // has bought something
    NotIAA = 4, // no longer treated as IAA
}
