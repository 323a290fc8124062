using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>What this ride has won so far.</summary>
public sealed class FortuneRewardSlots : Component
{
    private const float FlightSeconds = 0.45f;
    private const float StartScale = 1.8f;

    /// <summary>A reward on its way to its slot.</summary>
    public FortuneItemView Flying = null!;

    private List<FortuneItemView> slots = [];

    /// <summary>Fills the slots with the rewards in the order in which they came.</summary>
    /// <param name="awaited">Is won, but still has to fly here.</param>
    public void Refresh(FortuneItemData? awaited = null)
    {
        var rewards = FortuneManager.Instance.GetRewardCache().ToList();
        for (var i = 0; i < slots.Count; i++)
        {
            var (item, count) = i < rewards.Count ? rewards[i] : default;
            if (item == awaited?.ItemId) count -= awaited.Value.ItemCount;
            slots[i].Owner.SetActive(count > 0);
            if (count > 0) slots[i].Show(new(item, count));
        }
    }

    /// <summary>Lets a reward fly from an object to its slot.</summary>
    public IEnumerator Collect(SceneObject from, FortuneItemData item)
    {
        var index = FortuneManager.Instance.GetRewardCache().Keys.ToList().IndexOf(item.ItemId);
        if (index < 0 || index >= slots.Count) yield break;

        var slot = slots[index].Owner;
        Flying.Show(item);
        Flying.Owner.SetActive(true);
        Flying.Owner.Position = from.Position;
        Animate.Scale(Flying.Owner, 1, FlightSeconds).From(new(StartScale)).Ease(Ease.InQuad);
        yield return Animate.Position(Flying.Owner, slot.Parent!.Position, FlightSeconds).Ease(Ease.InQuad);
        Flying.Owner.SetActive(false);
        HomeUi.PlaySound("coins");
        Refresh();
        yield return Animate.Scale(slot, 1, 0.3f).From(new(1.5f)).Ease(Ease.OutBack);
    }

    protected override void OnCreated() =>
        slots = [.. Owner.GetAllBelow<FortuneItemView>(withInactive: true).Where(item => item != Flying)];
}
