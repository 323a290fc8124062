using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>What a run has earned of one kind of item. It counts up.</summary>
public sealed class ComboCounter : Component
{
    private const float Seconds = 0.8f;

    public PopItemsType Type;
    public Text Count = null!;

    private int total;
    private float shown;

    public void Add(IEnumerable<CombosPopItemData> items)
    {
        total += items.Where(item => item.popItemType == Type).Sum(item => item.popItemNum);
        Animate.Float(this, () => shown, Show, total, Seconds);
    }

    private void Show(float value)
    {
        shown = value;
        Count.Text = $"{(int)value}";
    }
}
