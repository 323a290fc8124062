using Brenvale.Game.Activities.Anniversary;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Remembers from where a gacha was opened, and leads back there.</summary>
public sealed class DrawOrigin
{
    private ShowGachaFromUIType from;
    private Kit fromKit;
    private GameState fromUI = GameState.NONE;
    private Action? goBack;

    private static UIManager Ui => UIManager.Instance;

    public void EnterRecordFromUI(ShowGachaFromUIType type)
    {
        Forget();
        if (Ui.IsOpenPanel(GameState.KitInfoPanel)) SetFromKitAndUI(PlayerDataManager.Instance.currentKit, GameState.KitInfoPanel);
        else from = type;
    }

    /// <param name="goBack">Opens the screen that has given way to the gacha.</param>
    public void EnterRecordWithWayBack(Action goBack)
    {
        Forget();
        this.goBack = goBack;
    }

    public void SetFromKitAndUI(Kit kit, GameState screen) => (fromKit, fromUI) = (kit, screen);

    /// <summary>Forgets the screens that have opened a gacha to which the player has not returned.</summary>
    public static void ForgetUnused()
    {
        if (Ui.IsOpenPanel(GameState.KitInfoPanel)) return;
        if (!Ui.IsOpenPanel(GameState.GachaPanel)) GachaManager.Instance.Origin.Forget();
        if (!DailyGachaRoutes.IsOpen) DailyGachaManager.Instance.Origin.Forget();
    }

    public void Forget()
    {
        from = ShowGachaFromUIType.FROM_DEFAULT;
        fromKit = Kit.None;
        fromUI = GameState.NONE;
        goBack = null;
    }

    /// <summary>Opens the screen from which the player came, else my world. The caller closes its own screen.</summary>
    public void ExitFromGachaUI() => Leave(goBack ?? WayBackTo(from));

    /// <summary>The way out after a failure: the kit, or else my world. The caller closes its own screen.</summary>
    public void GotoMyWorldOrKit()
    {
        HomeUi.Close(GameState.FortuneGetPlayerPanel, GameState.FestivalMainPanel);
        Leave(WayBackTo(ShowGachaFromUIType.FROM_MyWorld));
    }

    private void Leave(Action goBack)
    {
        var (kit, screen) = (fromKit, fromUI);
        Forget();
        PlayerWorldManager.Instance.PlayMainSound();
        if (kit == Kit.None || screen == GameState.NONE)
        {
            goBack();
            return;
        }

        PlayerDataManager.Instance.currentKit = kit;
        Ui.ShowUI(screen);
    }

    private static Action WayBackTo(ShowGachaFromUIType origin) => origin switch
    {
        ShowGachaFromUIType.From_AnniversaryMainPanel =>
            () => AnniversaryManager.Instance.ShowAnniversaryUIByType(AnniversaryUIType.Anniversary),
        ShowGachaFromUIType.From_FestivalCollectTask => () => FestivalManager.Instance.ShowFestivalUIByType(FestivalUIType.Rebate),
        ShowGachaFromUIType.FROM_MainUI => () => Ui.ShowUI(GameState.MainUI),
        _ => () => Ui.ShowUI(GameState.MyWorld),
    };
}
