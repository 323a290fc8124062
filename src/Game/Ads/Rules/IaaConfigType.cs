namespace Brenvale.Game.Ads;

/// <summary>The rules for ads that the server can change.</summary>
public enum IaaConfigType
{
    EnterPuzzle = 1, // an ad when a level starts from its card
    CompletePuzzle = 2, // an ad when a finished level's result closes
    SwitchLabel = 3, // an ad when the tray of pieces changes its label
    BannerPuzzle = 4,
    BannerStore = 5,
    UseTip = 6, // the offer of a tip in a level
    AdPop = 7, // the gift of coins for a video
    CionPop = 8, // the offer to promote a character
    EffectiveTimeAdPop = 9, // the offer to remove ads for a time
    RemoveAd = 10,
}
