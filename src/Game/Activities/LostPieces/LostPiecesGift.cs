using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.LostPieces;

/// <summary>The gift of an album page: wrapped, ready to be opened once the page is solved, or the model that was in it.</summary>
public sealed class LostPiecesGift : Component
{
    public SceneObject Wrapped = null!;
    public SceneObject Ready = null!;
    public SceneObject Opened = null!;
    public RewardPicture Prize = null!;
    public Text PrizeName = null!;

    internal void Show(ClimbTowerLostPiecesActivityManager lost, int stair)
    {
        var isTaken = lost.IsFinished() || lost.IsStairFinishedGift();
        Wrapped.SetActive(!isTaken);
        Ready.SetActive(!isTaken && lost.IsStairFinished(stair));
        Opened.SetActive(isTaken);
        Get<Button>()!.Enabled = !isTaken;
        if (!isTaken) return;

        var gift = LostPiecesPrize.Parse(lost.GetStairRewardGift(stair));
        gift?.Show(Prize);
        PrizeName.Text = gift?.Name ?? "";
    }
}
