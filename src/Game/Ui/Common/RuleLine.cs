using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>One rule with its number.</summary>
public sealed class RuleLine : Component
{
    public Text Body = null!;
    public Text Number = null!;
    public SceneObject Mark = null!;

    public void Show(string number, string rule)
    {
        (Number.Text, Body.Text) = (number, rule);
        Mark.SetActive(number != "");
    }
}
