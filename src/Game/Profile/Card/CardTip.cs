/*
 * Centres the bubble on the tapped item, then lifts it above the item and keeps it within its
 * parent's width, while the tail goes on pointing at the item.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Profile;

/// <summary>The one speech bubble of the world card, which explains the badge or card that was tapped.</summary>
public sealed class CardTip : Component
{
    private const float Margin = 16;
    private const float Gap = 10;

    public Text Label = null!;
    public UiRect Tail = null!;

    public void Show(string text, SceneObject over)
    {
        Hide();
        if (text == "") return;

        Owner.SetActive(true);
        Label.Text = text;
        var (bubble, item) = (Owner.Rect!, over.Rect!);
        Owner.Position = item.WorldCentre;
        var centre = bubble.AnchoredPosition;
        // With a parent 750 wide and a bubble of 400, reach is 159: an item at 250 puts the bubble
        // at 159 and the tail at 91.
        var reach = (Owner.Parent!.Rect!.Width - bubble.Width) / 2 - Margin;
        bubble.AnchoredPosition = new Vector2(Math.Clamp(centre.X, -reach, reach), centre.Y + item.Height / 2 + Gap);
        Tail.AnchoredPosition = Tail.AnchoredPosition with { X = centre.X - bubble.AnchoredPosition.X };
    }

    public void Hide() => Owner.SetActive(false);
}
