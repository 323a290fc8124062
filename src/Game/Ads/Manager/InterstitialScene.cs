/*
 * Names the places where an ad may appear, with numbers that InterstitialShow puts into ad
 * contexts, event reports and the key built by SendAfInfo: Success ends up as ad_interstitial_4.
 * Renumbering a member changes what is reported.
 */
namespace Brenvale.Game.Ads;

/// <summary>The places that may show an ad between two screens.</summary>
public enum InterstitialScene
{
    /// <summary>
    /// Stands for the scene until the first request.
    /// </summary>
    None = -1,
    PuzzleStart = 1,
    PuzzleEnd = 2,
    GiveUp = 3,
    Success = 4,
    SuccessChangAn = 5,
    SuccessTroy = 6,
    SuccessFastFurious = 10,
    JigsawPuzzle = 11,
    Jerusalem = 15,
    ClimbTowerFrament = 16,
    WorkshopGameFinished = 17,
    SerpentineStreet = 18,
    ClimbTowerAroundWorld = 19,
    WorkshopGameFinished_Prague = 20,
    Amsterdamcanalbelt = 21,
    MiniatureParkIndonesia = 22,
    WorkshopGameFinished_Lion = 23,
    TheOrientExpress = 24,
    ClimbTower_InterstitialScene = 25,
    WorkshopGameFinished_Common = 26,
    HanshanTemple = 27,
    SwitchLabel = 28,
    AttributeTowerEnter = 29,
    AttributeTowerExit = 30,
    ChampionshipEnter = 31,
    ChllengeStarVictory = 32,
}
