using Brenvale.Engine;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>What the pairs of one kind have won; the number rolls up to what VIP players get.</summary>
public sealed class CouplecardEndViewForNodeScript : Component
{
    private const float WaitSeconds = 0.6f;
    private const float RollSeconds = 1.4f;

    public Image Icon = null!;
    public Text Number = null!;

    public void Show(int kind, int from, int to)
    {
        Icon.Sprite = CouplecardDeal.PictureOf(kind);
        SetNumber(from);
        if (to != from) Animate.Int(this, () => from, SetNumber, to, RollSeconds).Delay(WaitSeconds);
    }

    private void SetNumber(int count) => Number.Text = Texts.Times(count);
}
