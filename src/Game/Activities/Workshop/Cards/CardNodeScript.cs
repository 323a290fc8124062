using Brenvale.Engine;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>How much of one kind was won.</summary>
public sealed class CardNodeScript : Component
{
    public Image Icon = null!;
    public Text Number = null!;

    /// <param name="isGained">It has just become more.</param>
    public void Show(int kind, int count, bool isGained)
    {
        Icon.Sprite = CouplecardDeal.PictureOf(kind);
        Number.Text = $"{count}";
        if (isGained) Animate.Scale(Icon.Owner, 1.35f, 0.12f).Loops(2, backAndForth: true);
    }
}
