using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>A sign over the island that can be tapped. The chosen one is larger.</summary>
public sealed class HomeFlag : Component
{
    private const float ChosenScale = 1.5f;
    private const float Seconds = 0.3f;

    // As wide as the round sign, without its edge.
    private const float WidestCaption = 5.8f;

    public SpriteRenderer Picture = null!;
    public WorldText Caption = null!;

    /// <summary>Draws attention to what the player can do here.</summary>
    public SceneObject Glow = null!;

    /// <param name="picture">Null shows the caption alone.</param>
    public void Show(Sprite? picture, string caption = "", bool glows = false)
    {
        Owner.SetActive(true);
        (Picture.Sprite, Caption.Text) = (picture, caption);
        Glow.SetActive(glows);
        var width = Caption.LocalBounds.Extents.X * 2;
        Caption.Owner.LocalScale = new Vector3(MathF.Min(WidestCaption / MathF.Max(width, 1), 1));
    }

    public void Choose(bool isChosen)
    {
        var scale = new Vector3(isChosen ? ChosenScale : 1);
        if (Owner.LocalScale != scale) Animate.Scale(Owner, scale, Seconds).Ease(Ease.OutBack);
    }

    public void SetTap(ColliderEventEnum kind, int number)
    {
        var tap = Owner.GetOrAdd<ColliderEvent>();
        (tap.EventEnum, tap.EventParam) = (kind, number);
    }
}
