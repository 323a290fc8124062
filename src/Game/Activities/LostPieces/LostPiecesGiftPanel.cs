using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.LostPieces;

/// <summary>Shows what was in a page's gift. A model can be built at once.</summary>
public sealed class LostPiecesGiftPanel : Component
{
    private LostPiecesPrize? prize;

    public RewardPicture Picture = null!;
    public Text NameText = null!;
    public SceneObject BuildBtn = null!;

    private static ClimbTowerLostPiecesActivityManager Lost => ClimbTowerLostPiecesActivityManager.Instance;

    protected override void OnStart()
    {
        prize = LostPiecesPrize.Parse(Lost.GetStairRewardGift(Math.Max(Lost.GetCurrentBattleStairIndex(), 0)));
        prize?.Show(Picture);
        NameText.Text = prize?.Name ?? "";
        BuildBtn.SetActive(prize is { Level: not PuzzleName.None });
        HomeUi.PlaySound("unlock");
    }

    /// <summary>After the last gift the tab shows that the event is finished.</summary>
    private void OnCloseClick()
    {
        Close();
        if (Lost.IsFinished()) OverallActivityManager.Instance.RefreshOverallActivity();
    }

    private void OnBuildClick()
    {
        Close();
        PuzzleManager.Instance.StartPuzzle(prize!.Level);
    }

    private void Close() => UIManager.Instance.HideOwn(GameState.LostPiecesGiftPanel, this);
}
