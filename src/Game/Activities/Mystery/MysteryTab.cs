using Brenvale.Engine;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>The tab of one kind of tasks, with how many are done.</summary>
public sealed class MysteryTab : Component
{
    public SceneObject Dot = null!;
    public Text ProgressText = null!;

    public Toggle Toggle => Owner.Get<Toggle>()!;

    public void Show(int kind)
    {
        var tasks = MysteryManager.Instance.Tasks;
        var done = tasks.Count(kind, MysteryTaskStatus.FinishDispatch);
        ProgressText.Text = $"{done}/{done + tasks.Count(kind, MysteryTaskStatus.CanDispatch)}";
        Dot.SetActive(MysteryManager.Instance.IsTabRed(kind));
    }
}
