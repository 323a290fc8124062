using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Home;

/// <summary>
/// The hand that points at the settings of my world until the player has opened them once on this device, once a day at the most. It
/// gives way to every guide and pop-up.
/// </summary>
public sealed class MyWorldTutorialHand : Component
{
    internal const string ShownKey = "MyWorldTutorialHandShown";

    private static readonly StoredDate lastShown = new(ShownKey, KeyStore.Account);

    public SceneObject TutorialHand = null!;
    public float TutorialShowTime = 3;

    /// <summary>The player has once been in my world for some seconds.</summary>
    public static bool HasAppeared => lastShown.Value is not null;

    /// <summary>
    /// A newcomer can't put another model here yet, and a player with many models has seen the button.
    /// </summary>
    private bool IsDue => GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.PersonalSetting)
        && PlayerDataManager.Instance.GetLevelCompleteCount() <= NewEntrances.ModelsOfNewcomers
        && !UserDataManager.Instance.GetBoolean(MyWorldManager.MyWorldTutorialGoToMainRecord, false, KeyStore.Account)
        && !(lastShown.Value is { } day && U2TimeUtils.IsToday(day) == 0)
        && Get<MyWorldPanel>()!.IsOnMyWorld && UIManager.Instance.IsMyWorldOnTop();

    public void Check()
    {
        CancelCalls(ShowTutorial);
        if (IsDue) CallLater(ShowTutorial, TutorialShowTime);
    }

    public void OnClickTutorial()
    {
        TutorialHand.SetActive(false);
        UserDataManager.Instance.SetBoolean(MyWorldManager.MyWorldTutorialGoToMainRecord, true, KeyStore.Account);
    }

    protected override void OnStart()
    {
        this.Listen(UIManager.PanelOpening, GiveWay);
        Check();
    }

    private void GiveWay(GameState opened)
    {
        if (opened != GameState.FunctionEnterPanel) TutorialHand.SetActive(false);
    }

    private void ShowTutorial()
    {
        if (!IsDue) return;
        lastShown.Set(TimeManager.Now);
        TutorialHand.SetActive(true);
    }
}
