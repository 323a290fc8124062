/*
 * Shows the final place and the frame won on the board it was opened with, and passes the player's
 * tap on to that board's TryClaimReward.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tower;

/// <summary>Gives the prize of a rank board.</summary>
public sealed class RankListRewardPanel : RankBoardDialog
{
    public Text RankingTxt = null!;
    public Text KitName = null!;
    public Text RewardDes = null!;

    protected override void Show(RankBoard board, RankListReward config)
    {
        KitName.Text = Texts.Get(config.Title);
        RankingTxt.Text = Texts.Get(TextId.RankYourPlace, board.FinalPlace);
        RewardDes.Text = Texts.Get(TextId.RankPrizeFrame, Texts.Get(config.FrameName));
    }

    private void OnClickGetReward()
    {
        if (Board is not { } board) return;

        // Closed before the claim, which can start the kit's model at once.
        UIManager.Instance.HideUI(board.Kind.Prize);
        board.TryClaimReward();
    }
}
