using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>A bonus, and after an arrow what the next step makes of it.</summary>
public sealed class BonusLine : Component
{
    public Text CurText = null!;
    public SceneObject ArrowImgObj = null!;
    public Text NextText = null!;

    /// <param name="next">Null, or the same as <paramref name="value"/>, hides the arrow.</param>
    public void Show(int textId, string value, string? next)
    {
        CurText.Text = Texts.Get(textId, $"<color=#3C7A26>{value}</color>");
        NextText.Text = next ?? "";
        ArrowImgObj.SetActive(next is not null && next != value);
        NextText.Owner.SetActive(ArrowImgObj.ActiveSelf);
    }
}
