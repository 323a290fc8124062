/*
 * Shows the round's pairs from the shared game data, then sends the pending report when the player
 * leaves. A reply either leads back to level selection or to a question whose retry runs the leave
 * step again.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The end of a round: what the pairs have won, which <see cref="CouplecardPrize"/> has booked before.</summary>
public sealed class CouplecardEndPanel : Component
{
    public SceneObject Won = null!;
    public SceneObject Lost = null!;
    public Text Title = null!;
    public CouplecardEndViewForNodeScript Node = null!;
    public SceneObject VipBadge = null!;
    public Text VipBonus = null!;
    public SceneObject Confetti = null!;

    private static CouplecardGameDataModule Data => CouplecardGameDataModule.Instance;

    public void Init(CouplecardResult result)
    {
        var hasWon = Data.CoupleCount > 0;
        Won.SetActive(hasWon);
        Lost.SetActive(!hasWon);
        // A failed round can still have won: Failure with two pairs shows Won and the half-won
        // title, but no confetti.
        Confetti.SetActive(hasWon && result != CouplecardResult.Failure);
        Title.Text = Texts.Get(!hasWon ? TextId.CardsLost : result == CouplecardResult.Failure ? TextId.CardsHalfWon : TextId.CardsWon);
        VipBadge.SetActive(Data.IsVip);
        VipBonus.Text = $"+{Texts.Percent(WorkShopManager.VipAddPercent)}";
        // Each number rolls from the plain score to the VIP score, which is rounded up: at 20
        // percent, 7 becomes (7 * 120 + 99) / 100 = 9. Without VIP both are equal and nothing
        // rolls.
        Node.ShowCopies(Data.CurrentCoupleDatas.Keys,
            (node, kind) => node.Show(kind, Data.GetScoreByID(kind), Data.GetRateScoreByID(kind)));
    }

    private void OnClickLeave()
    {
        if (Lost.ActiveSelf || !WorkShopManager.HasReport)
        {
            Leave();
            return;
        }

        WorkShopManager.Instance.SendReport(OnReported, ActivityDialogs.Quiet);
    }

    /// <summary>A report that can't be sent stays on the device, so the player may leave.</summary>
    private void OnReported(NetReply<WorkShopResData> reply)
    {
        // A refusal is final, so it leaves too; only other failures offer a retry.
        if (reply.IsOk || reply.IsRefused) Leave();
        else RequestDialogs.AskToRetry(TextId.CardsReportLater, OnClickLeave, Leave, TextId.CardsLeave);
    }

    private void Leave()
    {
        // The reply can arrive after the panel is gone, and must not switch the state then.
        if (!IsDestroyed) GameApp.State.ActiveState(StateName.SelectLevelState);
    }
}
