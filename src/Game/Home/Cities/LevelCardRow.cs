using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>Two or three level cards side by side.</summary>
public sealed class LevelCardRow : Component
{
    public LevelTitleItem Puzzle1 = null!;
    public LevelTitleItem Puzzle2 = null!;
    public LevelTitleItem? Puzzle3;

    /// <summary>Stands in the place of a missing right card.</summary>
    public SceneObject? Tools;

    /// <param name="levels">Cards that get none are left out.</param>
    /// <param name="index">The left card's place in the entry animation; negative for none.</param>
    public void Show(PuzzleName[] levels, Action<PuzzleName, City>? onEnter, int index, City city)
    {
        // A single level takes the middle one of three cards.
        var left = Puzzle3 != null && levels.Length == 1 ? -1 : 0;
        Fill(Puzzle1, left);
        Fill(Puzzle2, left + 1);
        if (Puzzle3 != null) Fill(Puzzle3, left + 2);
        ShowTools(levels.Length == 1);

        void Fill(LevelTitleItem card, int place)
        {
            var hasLevel = place >= 0 && place < levels.Length;
            card.Owner.SetActive(hasLevel);
            if (hasLevel) card.InitData(levels[place], onEnter, index < 0 ? index : index + place, city);
        }
    }

    public void ShowTools(bool isShown) => Tools.OrNone()?.SetActive(isShown);
}
