using Brenvale.Engine;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>The item pieces that an activity pays for its jigsaws. It is not seen where the jigsaw belongs to none that does.</summary>
public sealed class JigsawReward : Component
{
    private const float VipShare = 0.5f;
    private const float SecondsBeforeBonus = 0.6f;
    private const float SecondsAfterwards = 0.3f;
    private IJigsawPiecesEvent? activity;
    private JigsawPuzzleEnumName jigsaw;

    public Text Count = null!;

    /// <summary>Tells what a month card or subscription adds.</summary>
    public SceneObject Vip = null!;
    public Text VipBonus = null!;

    /// <summary>Where the pieces fly to.</summary>
    public SceneObject TargetDebrisObject = null!;

    public void Show(JigsawPuzzleEnumName level)
    {
        (jigsaw, activity) = (level, JigsawPuzzleManager.EventOf(level) as IJigsawPiecesEvent);
        Owner.SetActive(activity is not null);
        ShowCount(0);
    }

    /// <param name="paid">Runs when the counter has arrived at its new number, or at once when nothing is paid.</param>
    public void Pay(Action paid)
    {
        if (activity is null)
        {
            paid();
            return;
        }

        var reward = activity.GetCurrentPuzzleLevelReward(jigsaw);
        var bonus = PlayerDataManager.Instance.IsVipInEffect() ? (int)(reward * VipShare) : 0;
        activity.ChangeItemPiecesCount(reward + bonus, true);
        Vip.SetActive(bonus > 0);
        VipBonus.Text = $"+{bonus}";
        UIManager.Instance.ShowAnimation([activity.PiecesAnimation], [TargetDebrisObject.Position], finishAction: () =>
        {
            if (Owner == null) return;
            ShowCount(bonus);
            CallLater(() => ShowCount(0), bonus > 0 ? SecondsBeforeBonus : 0);
            CallLater(() => End(paid), SecondsAfterwards + (bonus > 0 ? SecondsBeforeBonus : 0));
        });
    }

    private void End(Action paid)
    {
        Vip.SetActive(false);
        paid();
    }

    private void ShowCount(int missing) => Count.Text = $"{(activity?.CurrentHadItemPiecesCount ?? 0) - missing}";
}
