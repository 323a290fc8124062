using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Home;

/// <summary>Begins a day at home with something that the player can have at once: the free draw, or else the new tasks.</summary>
internal sealed class MorningHint(SceneObject drawButton, Action onDraw)
{
    public const string ShownKey = "morningHintTimeKey";

    private const string Module = "MorningHint";

    private static DailyGachaManager Draws => DailyGachaManager.Instance;

    private static SceneObject? TasksButton => App.Current.World.Find("DailyTaskEnter");

    /// <summary>Shows the day's hint, but not on the first day of all, which has guides enough, nor right after a guide.</summary>
    public bool TryShow()
    {
        var (shown, isFirstDay) = (new DailyFlag(ShownKey), UserDataManager.Instance.GetDataTime(ShownKey, null, KeyStore.Account) is null);
        if (shown.IsSet || (HomeVisit.IsGreeted && !isFirstDay)) return false;
        shown.Set();
        if (isFirstDay) return false;
        if (drawButton.IsActive && Draws is { IsRunning: true, HasFreeDraw: true }) Show(drawButton, TextId.FreeDrawIsReady, onDraw);
        else if (TasksButton.OrNone() is { IsActive: true } tasks && DailyTaskManager.Instance.IsActivated())
            Show(tasks, TextId.NewTasksToday, () => UIManager.Instance.ShowUI(GameState.DailyTaskPanel));
        else return false;
        return true;
    }

    private static void Show(SceneObject target, int text, Action onTap)
    {
        var step = new GuideStep(Module, 0, onTap)
        {
            Target = target,
            Message = Texts.Get(text),
            DialogPosition = new(0, -235, 0),
            ShowsHead = true,
            IsUnforced = true,
        };
        GuideMgr.Instance.Show(UIGroup.FIRST, step);
    }
}
