using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Fades an item of a list with its distance from the middle.</summary>
public sealed class ScrollFadeItemHelper : ScrollItemEffect
{
    private PanelGroup canvasGroup = null!;

    /// <summary>The opacity at <see cref="DistanceToEndValue"/> and beyond.</summary>
    public float StartValue;

    /// <summary>The opacity in the middle.</summary>
    public float EndValue;

    /// <summary>In units of the world, of which each is 100 of the canvas.</summary>
    public float DistanceToEndValue = 1;

    // A group of the item's own decides about touches; one that only fades lets them through.
    protected override void Prepare()
    {
        if (Get<PanelGroup>() is { } own) canvasGroup = own;
        else (canvasGroup = Owner.Add<PanelGroup>()).BlocksHits = false;
    }

    protected override float FindPart() => Nearness(DistanceToEndValue);

    protected override void Show(float part) => canvasGroup.Alpha = StartValue + (EndValue - StartValue) * part;
}
