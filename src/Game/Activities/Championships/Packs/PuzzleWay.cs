using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Championships;

/// <summary>A way to a model as its row shows it.</summary>
/// <param name="Note">What it costs there, or until when it is open; empty for neither.</param>
public sealed record PuzzleWay(Sprite? Picture, string Name, string Note, Action Go)
{
    private static OverallActivityManager Hub => OverallActivityManager.Instance;

    internal PuzzleWay(string picture, int name, Action go)
        : this(Resources.Load<Sprite>(picture), Texts.Get(name), "", go)
    {
    }

    internal static PuzzleWay ToTab(CalendarActivity activity) => new(
        Hub.GetMainIcon(activity.Kind), Texts.Get(Hub.GetNameActivityIdWithActType(activity.Kind)), activity.GetActivityDateStr(),
        () => Hub.OpenOverallActivityUI(activity.Kind));

    internal static PuzzleWay ToPanel(string picture, int name, Func<GameState> panel) => new(picture, name, () =>
        UIManager.Instance.GoTo(() =>
        {
            Hub.ExitOverallActivityPanel();
            UIManager.Instance.ShowUI(panel());
        }));
}
