using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Home;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Remembers from where a gacha was opened, and leads back there.</summary>
public sealed class DrawOrigin
{
    private ShowGachaFromUIType from;
    private Kit fromKit;
    private GameState fromUI = GameState.NONE;

    private static UIManager Ui => UIManager.Instance;

    public void EnterRecordFromUI(ShowGachaFromUIType type)
    {
        if (Ui.IsOpenPanel(GameState.KitInfoPanel)) SetFromKitAndUI(PlayerDataManager.Instance.currentKit, GameState.KitInfoPanel);
        else (from, fromKit, fromUI) = (type, Kit.None, GameState.NONE);
    }

    public void SetFromKitAndUI(Kit kit, GameState screen) => (fromKit, fromUI) = (kit, screen);

    /// <summary>Opens the kit, the city list or my world. The caller closes its own screen.</summary>
    public void ExitFromGachaUI() => Leave(from == ShowGachaFromUIType.FROM_MainUI ? GameState.MainUI : GameState.MyWorld);

    /// <summary>The way out after a failure: the kit, or else my world. The caller closes its own screen.</summary>
    public void GotoMyWorldOrKit()
    {
        HomeUi.Close(GameState.FortuneGetPlayerPanel, GameState.FestivalMainPanel);
        Leave(GameState.MyWorld);
    }

    private void Leave(GameState home)
    {
        var (kit, screen) = (fromKit, fromUI);
        (from, fromKit, fromUI) = (ShowGachaFromUIType.FROM_DEFAULT, Kit.None, GameState.NONE);
        PlayerWorldManager.Instance.PlayMainSound();
        if (kit == Kit.None || screen == GameState.NONE)
        {
            Ui.ShowUI(home);
            return;
        }

        PlayerDataManager.Instance.currentKit = kit;
        Ui.ShowUI(screen);
    }
}
