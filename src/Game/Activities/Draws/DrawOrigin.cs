using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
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

    public void Forget() => (from, fromKit, fromUI) = (ShowGachaFromUIType.FROM_DEFAULT, Kit.None, GameState.NONE);

    /// <summary>Opens the screen from which the player came, else my world. The caller closes its own screen.</summary>
    public void ExitFromGachaUI() => Leave(from);

    /// <summary>The way out after a failure: the kit, or else my world. The caller closes its own screen.</summary>
    public void GotoMyWorldOrKit()
    {
        HomeUi.Close(GameState.FortuneGetPlayerPanel, GameState.FestivalMainPanel);
        Leave(ShowGachaFromUIType.FROM_MyWorld);
    }

    private void Leave(ShowGachaFromUIType origin)
    {
        var (kit, screen) = (fromKit, fromUI);
        Forget();
        PlayerWorldManager.Instance.PlayMainSound();
        if (kit == Kit.None || screen == GameState.NONE)
        {
            Open(origin);
            return;
        }

        PlayerDataManager.Instance.currentKit = kit;
        Ui.ShowUI(screen);
    }

    private static void Open(ShowGachaFromUIType origin)
    {
        switch (origin)
        {
            case ShowGachaFromUIType.From_AnniversaryMainPanel:
                AnniversaryManager.Instance.ShowAnniversaryUIByType(AnniversaryUIType.Anniversary);
                break;
            case ShowGachaFromUIType.From_AnniversaryGachaPage:
                AnniversaryManager.Instance.ShowAnniversaryUIByType(AnniversaryUIType.Gacha);
                break;
            case ShowGachaFromUIType.From_FestivalCollectTask:
                FestivalManager.Instance.ShowFestivalUIByType(FestivalUIType.Rebate);
                break;
            case ShowGachaFromUIType.From_TravelDiary:
                OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.TravelDiary);
                break;
            default:
                Ui.ShowUI(origin == ShowGachaFromUIType.FROM_MainUI ? GameState.MainUI : GameState.MyWorld);
                break;
        }
    }
}
