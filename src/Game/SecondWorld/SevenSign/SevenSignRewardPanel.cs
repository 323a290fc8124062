using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.SecondWorld;

/// <summary>Shows a model that a box of the first seven days held, and offers to build it at once.</summary>
public sealed class SevenSignRewardPanel : DataPanelBase
{
    public RewardPicture LevelRewardIcon = null!;
    public Text LevelNameTxt = null!;

    private PuzzleName rewardId;

    /// <param name="data">The level.</param>
    public override void Init(object? data)
    {
        rewardId = data as PuzzleName? ?? PuzzleName.None;
        LevelNameTxt.Text = LevelNames.Of(rewardId);
        if (rewardId != PuzzleName.None) LevelRewardIcon.ShowLevel(rewardId, isGray: true);
        HomeUi.PlaySound("unlock");
    }

    public override void Reset()
    {
    }

    public void OnClickGetRewardBtn() => UIManager.Instance.HideUI(GameState.SevenSignRewardPanel);

    public void OnClickInLevelBtn()
    {
        if (rewardId == PuzzleName.None) return;
        OnClickGetRewardBtn();
        PuzzleManager.Instance.StartPuzzle(rewardId);
    }
}
