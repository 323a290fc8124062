using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>The list of one kind of tasks.</summary>
public sealed class MysteryScrollPanel : Component
{
    public MysteryTaskItem Item = null!;

    /// <summary>In the order of the list.</summary>
    public List<MysteryTaskItem> Items { get; private set; } = [];

    public void Show(int kind) =>
        Items = Item.ShowCopies(MysteryManager.Instance.Tasks.GetDataList(kind), (item, task) => item.Show(task));
}
