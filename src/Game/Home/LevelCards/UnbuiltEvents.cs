/*
 * Tells whether an event's levels are out of reach by looking for the event's screen in
 * PanelTable. ScreenOf names one screen for a play mode, and IsPrize is true when that screen has
 * no template. The kit overload looks up the kit's play mode and puts the same question.
 */
using Brenvale.Game.Player;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Home;

/// <summary>Finds the levels that can't be won because the game lacks the screen of their event. Cards show them as coming soon.</summary>
internal static class UnbuiltEvents
{
    /// <summary>
    /// A mode that ScreenOf doesn't list gives null and so false: an ad level is not flagged here,
    /// while a Troy level is when TroyPublicityPanel has no template.
    /// </summary>
    public static bool IsPrize(PlayMode mode) => ScreenOf(mode) is { } screen && !PanelTable.HasTemplate(screen);

    /// <summary>
    /// A kit for which the level lookup returns None is not flagged, even if its event's screen is
    /// lacking.
    /// </summary>
    public static bool IsPrize(Kit kit) => IsPrize(PlayerDataManager.Instance.GetPlayModeByKitId(kit))
        && PlayerDataManager.Instance.GetFirstUnLockLevelByKit(kit) != PuzzleName.None;

    /// <summary>
    /// A new event mode needs an entry here, or its levels are not flagged.
    /// </summary>
    private static GameState? ScreenOf(PlayMode mode) => mode switch
    {
        PlayMode.PlayMode_Activity => GameState.ChristmasPublicityPanel,
        PlayMode.PlayMode_FlourishChangAn => GameState.FlourishChangAnPublicityPanel,
        PlayMode.PlayMode_Troy => GameState.TroyPublicityPanel,
        PlayMode.PlayMode_LostPieces => GameState.LostPiecesPublicPanel,
        PlayMode.PlayMode_FastFurious => GameState.FastFuriousPublicityPanel,
        PlayMode.PlayMode_LasVegasPuzzle => GameState.PuzzleModelPublicPanel,
        PlayMode.PlayMode_Fortune => GameState.FortunePublicityPanel,
        PlayMode.PlayMode_WorkShop => GameState.WorkShopPopPanel,
        PlayMode.PlayMode_ClimbTowerAroundWorld => GameState.ClimbTowerAroundWorldPublicityPanel,
        PlayMode.PlayMode_ClimbTowerDiversified => GameState.ClimbTowerDiversifiedPublicityPanel,
        PlayMode.PlayMode_Arena => GameState.ArenaBuyKitPanel,
        PlayMode.PlayMode_TravelDiary => GameState.TravelDiaryPublicPanel,
        PlayMode.PlayMode_GraffitiChamber => GameState.GraffitiChamberPublicPanel,
        PlayMode.PlayMode_CombosPop => GameState.CombosPopPublicPanel,
        PlayMode.PlayMode_Anniversary or PlayMode.PlayMode_LimitedTimeGift => GameState.FestivalMainPanel,
        PlayMode.PlayMode_TreasureHunt => GameState.TreasureHuntPublicPanel,
        PlayMode.PlayMode_Tower => GameState.TowerMainPanel,
        PlayMode.PlayMode_Adventure => GameState.AdventurePublicPanel,
        PlayMode.PlayMode_Championships => GameState.ChampionshipsPublicPanel,
        PlayMode.PlayMode_ChallengeStar => GameState.ChallengeStarPublicPanel,
        _ => null,
    };
}
