using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The ways into the festival's hub and back.</summary>
public sealed partial class FestivalManager
{
    private (Kit Kit, GameState Screen) origin;

    /// <summary>Remembers the screen to which the hub leads back.</summary>
    public void SetFromKitAndUI(Kit kit, GameState screen) => origin = (kit, screen);

    public void ShowFestivalUIByType(FestivalUIType type)
    {
        if (UIManager.Instance.IsOpenPanel(GameState.MainUI)) SetFromKitAndUI(Kit.None, GameState.MainUI);
        HomeUi.Close(GameState.MainUI);
        UIManager.Instance.ShowUIWithInputData(GameState.FestivalMainPanel, UIGroup.FIRST, type);
    }

    /// <summary>Opens the screen from which the player came, else my world. The hub closes itself.</summary>
    public void ExitFromAnniversaryUI()
    {
        var (kit, screen) = origin;
        origin = default;
        PlayerWorldManager.Instance.PlayMainSound();
        if (kit != Kit.None) PlayerDataManager.Instance.currentKit = kit;
        UIManager.Instance.ShowUI(screen == GameState.NONE ? GameState.MyWorld : screen);
    }
}
