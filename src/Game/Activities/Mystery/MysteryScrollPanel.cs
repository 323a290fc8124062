using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>The list of one kind of tasks.</summary>
public sealed class MysteryScrollPanel : Component
{
    public MysteryTaskItem Item = null!;

    /// <summary>In the order of the list.</summary>
    public List<MysteryTaskItem> Items { get; private set; } = [];

    /// <param name="kind">Of the tasks.</param>
    /// <param name="most">Shows only the first ones of them.</param>
    public void Show(int kind, int most = int.MaxValue) =>
        Items = Item.ShowCopies(MysteryManager.Instance.Tasks.GetDataList(kind).Take(most), (item, task) => item.Show(task));
}
