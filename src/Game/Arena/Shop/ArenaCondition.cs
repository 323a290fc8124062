using Brenvale.Engine;

namespace Brenvale.Game.Arena;

/// <summary>One thing that a purchase asks for, with a mark that tells whether the player has it.</summary>
public sealed class ArenaCondition : Component
{
    public Text Label = null!;
    public SceneObject Met = null!;
    public SceneObject Unmet = null!;

    public bool IsMet { get; private set; }

    public void Show(string text, bool isMet)
    {
        (Label.Text, IsMet) = (text, isMet);
        Met.SetActive(isMet);
        Unmet.SetActive(!isMet);
    }
}
