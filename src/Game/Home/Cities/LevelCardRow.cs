using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>Two level cards side by side.</summary>
public sealed class LevelCardRow : Component
{
    public LevelTitleItem puzzle1 = null!;
    public LevelTitleItem puzzle2 = null!;

    /// <param name="second">None leaves the right card out.</param>
    /// <param name="index">The left card's place in the entry animation; negative for none.</param>
    public void Show(PuzzleName first, PuzzleName second, Action<PuzzleName, City>? onEnter, int index, City city)
    {
        puzzle1.initData(first, onEnter, index, city);
        puzzle2.Owner.SetActive(second != PuzzleName.None);
        if (second != PuzzleName.None) puzzle2.initData(second, onEnter, index < 0 ? index : index + 1, city);
    }
}
