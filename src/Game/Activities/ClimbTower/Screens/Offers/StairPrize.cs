using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>A level that two cards have won. The player has it already, and can build it at once.</summary>
public sealed class StairPrize : TowerPanel
{
    private PuzzleName level;

    public RewardPicture Picture = null!;
    public Text NameText = null!;

    internal void Show(PuzzleName won)
    {
        level = won;
        Picture.ShowLevel(won, isGray: true);
        NameText.Text = LevelNames.Of(won);
    }

    private void OnCloseClick()
    {
        Close();
        if (Tower.IsFinished() && !IsWorldTour) OverallActivityManager.Instance.RefreshOverallActivity();
    }

    private void OnBuildClick()
    {
        Close();
        PuzzleManager.Instance.StartPuzzle(level);
    }
}
