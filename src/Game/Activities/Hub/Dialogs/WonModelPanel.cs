using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Shows a model that was won, and may offer to build it at once.</summary>
public sealed class WonModelPanel : DrawPanel<WonModel>
{
    public RewardPicture LevelRewardIcon = null!;
    public Text LevelNameTxt = null!;
    public SceneObject PlayBtn = null!;

    protected override void OnStart()
    {
        LevelRewardIcon.ShowLevel(Data.Level);
        LevelNameTxt.Text = LevelNames.Of(Data.Level);
        PlayBtn.SetActive(Data.CanBuildNow);
        HomeUi.PlaySound("unlock");
    }

    private void OnClickGetRewardBtn()
    {
        Close();
        Data.OnTaken();
    }

    /// <summary>After the level the tab greets with what is left to do.</summary>
    private void OnClickInLevelBtn()
    {
        Close();
        PuzzleManager.Instance.StartPuzzle(Data.Level);
    }
}
