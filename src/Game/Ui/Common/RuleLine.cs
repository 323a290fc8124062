using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>One rule with its number.</summary>
public sealed class RuleLine : Component
{
    // The side with the number, and the gap after it.
    private const float Indent = 56;

    public Text Body = null!;
    public Text Number = null!;
    public SceneObject Mark = null!;
    public SceneObject Side = null!;

    private float room;

    public void Show(string number, string rule, bool isIndented)
    {
        if (room == 0) room = Body.Rect!.Width;
        Body.Rect!.Width = isIndented ? room : room + Indent;
        Side.SetActive(isIndented);
        (Number.Text, Body.Text) = (number, rule);
        Mark.SetActive(number != "");
    }
}
