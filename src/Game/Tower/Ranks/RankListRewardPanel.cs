using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Profile;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tower;

/// <summary>Gives the prize of a rank board. Its data is the board.</summary>
public sealed class RankListRewardPanel : DataPanelBase
{
    private RankBoard? board;

    public PlayerAvatar Avatar = null!;
    public Text RankingTxt = null!;
    public Text KitName = null!;
    public Text RewardDes = null!;

    public override void Init(object? data)
    {
        board = data as RankBoard;
        this.ListenToLanguage(Refresh);
        Refresh();
    }

    public override void Reset()
    {
    }

    private void Refresh()
    {
        if (board?.Config is not { } config) return;

        Avatar.Show($"{PlayerDataManager.Instance.GetPlayerIcon()}", config.Frame);
        KitName.Text = Texts.Get(config.Title);
        RankingTxt.Text = Texts.Get(TextId.RankYourPlace, board.FinalPlace);
        RewardDes.Text = Texts.Get(TextId.RankPrizeFrame, Texts.Get(config.FrameName));
    }

    private void OnClickGetReward()
    {
        if (board is null) return;

        UIManager.Instance.HideUI(board.Kind.Prize);
        board.GetAreward();
    }
}
