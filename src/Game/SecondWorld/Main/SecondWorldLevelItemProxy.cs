using Brenvale.Engine;

namespace Brenvale.Game.SecondWorld;

/// <summary>Two levels on the path, which lights up as far as the player has come.</summary>
public sealed class SecondWorldLevelItemProxy : Component
{
    /// <summary>The part of the path that leads to the second level.</summary>
    private const float FirstHalf = 0.665f;

    public LevelIsland FirstIsland = null!;
    public LevelIsland SecondIsland = null!;
    public Image LitPath = null!;

    public void SetItemData(CityAndLevelsId row)
    {
        FirstIsland.SetItemData((PuzzleName)row.LevelId1);
        SecondIsland.Owner.SetActive(row.LevelId2 > 0);
        if (row.LevelId2 > 0) SecondIsland.SetItemData((PuzzleName)row.LevelId2);

        var world = SecondWorldManager.Instance;
        LitPath.FillAmount = !world.GetFinishStatus((PuzzleName)row.LevelId1) ? 0
            : world.GetFinishStatus((PuzzleName)row.LevelId2) ? 1 : FirstHalf;
    }
}
