/*
 * Lists the won slots by item id and pays when the player clicks. Init must bring the
 * TurnTableRewards before OnStart; with other data the list is empty.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Shows what the wheel has given, and hands it over when it is closed.</summary>
public sealed class TurnTableRewardPanel : DataPanelBase
{
    public CommonRewardInfoItem Reward = null!;

    private TurnTableRewards? rewards;
    private bool isPaying;

    public override void Init(object? data) => rewards = data as TurnTableRewards;

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        Reward.ShowCopies((rewards?.Won ?? []).OrderBy(slot => slot.ItemId), (view, slot) =>
        {
            view.RewardIconImage.Show(IconManager.Instance.GetSpriteByIconId(slot.Item.ItemIcon));
            view.RewardNumText.Text = Texts.Times(slot.Item.ItemCount);
        });
        HomeUi.PlaySound("reward");
    }

    /// <summary>What a failure leaves open comes later.</summary>
    private void OnRewardClick()
    {
        if (isPaying) return;

        // Stays set for good, so a second click can't start another payment while the first one
        // runs.
        isPaying = true;
        FortunePrizes.Pay(_ =>
        {
            // The panel may be gone when the payment ends; OnClosed is called all the same, so the
            // wheel can go on.
            if (this != null) UIManager.Instance.HideUI(GameState.TurnTableRewardPanel);
            rewards?.OnClosed();
        });
    }
}
