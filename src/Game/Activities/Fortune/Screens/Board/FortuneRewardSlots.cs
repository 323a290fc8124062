using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>What this ride has won so far.</summary>
public sealed class FortuneRewardSlots : Component
{
    private IReadOnlyList<FortuneItemView> slots = [];

    /// <summary>Fills the slots with the rewards in the order in which they came.</summary>
    public void Refresh()
    {
        var rewards = FortuneManager.Instance.GetRewardCache().ToList();
        for (var i = 0; i < slots.Count; i++)
        {
            slots[i].Owner.SetActive(i < rewards.Count);
            if (i < rewards.Count) slots[i].Show(new(rewards[i].Key, rewards[i].Value));
        }
    }

    /// <summary>Lets a card fly to its slot.</summary>
    public IEnumerator Collect(FortuneCard card, int itemId)
    {
        var index = FortuneManager.Instance.GetRewardCache().Keys.ToList().IndexOf(itemId);
        if (index < 0 || index >= slots.Count) yield break;

        var slot = slots[index].Owner;
        yield return card.FlyTo(slot.Parent!);
        HomeUi.PlaySound("coins");
        Refresh();
        yield return Animate.Scale(slot, 1, 0.3f).From(new(1.5f)).Ease(Ease.OutBack);
    }

    protected override void OnCreated() => slots = Owner.GetAllBelow<FortuneItemView>(withInactive: true);
}
