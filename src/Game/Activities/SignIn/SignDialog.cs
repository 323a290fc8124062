/*
 * Draws the seven gifts from SignManager's count of taken gifts and claims the next one. Refresh
 * runs at the start, on Changed and after a claim; a successful claim also opens the reward
 * dialog.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.SignIn;

/// <summary>The seven gifts for a returning player: each one taken is a sticker on a suitcase.</summary>
public sealed class SignDialog : Component
{
    public List<SignDay> Days = [];
    public Button RewardBtn = null!;

    private static SignManager Sign => SignManager.Instance;

    protected override void OnStart()
    {
        for (var i = 0; i < Days.Count; i++) Days[i].Init(i + 1, SignReward.Week[i].Type, SignReward.Week[i].Count);
        this.Listen(SignManager.Instance.Changed, Refresh);
        Refresh();
    }

    private void Refresh()
    {
        // With SignNum 3, days 0 to 2 are taken, and day 3 is due only if CanClaim holds.
        for (var i = 0; i < Days.Count; i++) Days[i].Show(i < Sign.SignNum, i == Sign.SignNum && Sign.CanClaim);
        RewardBtn.Interactable = Sign.CanClaim;
    }

    private void OnSignRewardClick()
    {
        // Blocks a second tap while the goods are being added; Refresh then sets the button from
        // CanClaim.
        RewardBtn.Interactable = false;
        Sign.Claim(reward =>
        {
            // The dialog may be closed before the goods arrive; the claim is booked by the manager
            // either way.
            if (IsDestroyed) return;
            Refresh();
            if (reward is not null) Celebrate(reward);
        });
    }

    private void Celebrate(SignReward reward)
    {
        HomeUi.PlaySound("stamp");
        HomeUi.Open<RewardGoodsDialog>(GameState.RewardGoodsDialog).OrNone()?.Init(
            RewardPicture.IconOf(reward.Type), GoodItemsManager.Instance.GetIconName(reward.Type), reward.Count, Vector3.One);
    }

    private void OnCloseClick() => HomeUi.Close(GameState.SignDialog);
}
