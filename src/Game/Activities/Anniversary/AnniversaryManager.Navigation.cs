using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>The ways into the celebration's hub and back.</summary>
public sealed partial class AnniversaryManager
{
    private (Kit Kit, GameState Screen) origin;

    /// <summary>Remembers the screen to which the hub leads back; the details of a kit that are open come first.</summary>
    public void EnterRecordFromUI(ShowAnniversaryFromUIType from) => origin = UIManager.Instance.IsOpenPanel(GameState.KitInfoPanel)
        ? (PlayerDataManager.Instance.currentKit, GameState.KitInfoPanel)
        : (Kit.None, ScreenOf(from));

    public void ShowAnniversaryUIByType(AnniversaryUIType tab)
    {
        HomeUi.Close(GameState.MainUI);
        UIManager.Instance.ShowUIWithInputData(GameState.AnniversaryMainPanel, UIGroup.FIRST, tab);
    }

    /// <summary>Opens the screen from which the player came, else my world. The hub closes itself.</summary>
    public void ExitFromAnniversaryUI()
    {
        var (kit, screen) = origin;
        origin = default;
        PlayerWorldManager.Instance.PlayMainSound();
        if (screen == GameState.ArenaPanel)
        {
            ArenaEntry.Visit();
            return;
        }

        if (kit != Kit.None) PlayerDataManager.Instance.currentKit = kit;
        UIManager.Instance.ShowUI(screen == GameState.NONE ? GameState.MyWorld : screen);
    }

    private static GameState ScreenOf(ShowAnniversaryFromUIType from) => from switch
    {
        ShowAnniversaryFromUIType.FROM_MainUI => GameState.MainUI,
        ShowAnniversaryFromUIType.FROM_ARENA => GameState.ArenaPanel,
        _ => GameState.MyWorld,
    };
}
