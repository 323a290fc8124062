using Brenvale.Engine;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Tower;

/// <summary>A dialog about a rank board, with the player's head in the frame that the board pays. Its data is the board.</summary>
public abstract class RankBoardDialog : DataPanelBase
{
    public PlayerAvatar Avatar = null!;

    protected RankBoard? Board { get; private set; }

    public override void Init(object? data)
    {
        Board = data as RankBoard;
        this.Listen(LanguageManager.LanguageChanged, Refresh);
        Refresh();
    }

    public override void Reset()
    {
    }

    protected abstract void Show(RankBoard board, RankListReward config);

    private void Refresh()
    {
        if (Board is not { } board) return;

        Avatar.Show($"{PlayerDataManager.Instance.GetPlayerIcon()}", board.Config.Frame);
        Show(board, board.Config);
    }
}
