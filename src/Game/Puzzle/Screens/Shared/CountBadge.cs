using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>How many of a prop the player owns; hidden when there are none.</summary>
public sealed class CountBadge : Component
{
    private const int Most = 99;

    public Text Count = null!;

    public void Show(int count)
    {
        Owner.SetActive(count > 0);
        Count.Text = count > Most ? $"{Most}+" : $"{count}";
    }
}
