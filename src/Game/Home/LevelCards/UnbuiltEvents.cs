using Brenvale.Game.Player;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Home;

/// <summary>Finds the levels that can't be won because the game lacks the screen of their event. Cards show them as coming soon.</summary>
internal static class UnbuiltEvents
{
    public static bool IsPrize(PlayMode mode) => ScreenOf(mode) is { } screen && !PanelTable.HasTemplate(screen);

    public static bool IsPrize(Kit kit) => IsPrize(PlayerDataManager.Instance.GetPlayModeByKitId(kit))
        && PlayerDataManager.Instance.GetFirstUnLockLevelByKit(kit) != PuzzleName.None;

    private static GameState? ScreenOf(PlayMode mode) => mode switch
    {
        PlayMode.PlayMode_Arena => GameState.ArenaBuyKitPanel,
        PlayMode.PlayMode_ClimbTowerAroundWorld => GameState.ClimbTowerAroundWorldPublicityPanel,
        PlayMode.PlayMode_LimitedTimeGift => GameState.FestivalMainPanel,
        _ => null,
    };
}
