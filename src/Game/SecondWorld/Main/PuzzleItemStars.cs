using Brenvale.Engine;

namespace Brenvale.Game.SecondWorld;

/// <summary>Lights as many of its stars as a level has.</summary>
public sealed class PuzzleItemStars : Component
{
    public List<SceneObject> Stars = [];

    public void SetPuzzleItemStars(PuzzleName level)
    {
        var count = SecondWorldManager.Instance.GetPuzzleLevelStarNum(level);
        for (var i = 0; i < Stars.Count; i++) Stars[i].SetActive(i < count);
    }
}
