using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Gives a price button its second look while it shows no currency, which means money.</summary>
public sealed class PriceButtonLook : Component
{
    public SceneObject Icon = null!;
    public Text Label = null!;

    /// <summary>The look that is not shown now.</summary>
    public Sprite? Sprite;
    public Color Color;
    public TextOutline? Outline;

    [Stored]
    private bool isSecond;

    protected override void OnLateFrame()
    {
        if (isSecond != Icon.ActiveSelf) return;
        isSecond = !isSecond;
        var face = Get<Image>()!;
        (face.Sprite, Sprite) = (Sprite, face.Sprite);
        (Label.Color, Color) = (Color, Label.Color);
        (Label.Outline, Outline) = (Outline, Label.Outline);
    }
}
