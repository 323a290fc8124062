/*
 * Shows the week's doors from the state that AnniversarySignManager holds, and signs the days that
 * are due. OnStart labels the doors once; after that Refresh redraws them whenever the manager
 * raises Changed, and asks the server while there is no state. A sign request ends in OnSigned,
 * which opens the list of the goods won.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.SignIn;

/// <summary>The week of gifts between two festivals: a calendar with seven doors.</summary>
public sealed class AnniversarySignDialog : Component
{
    public List<SignDay> Days = [];
    public Button RewardBtn = null!;
    public Text SubTitleTxt = null!;

    private bool isAsking;

    private static AnniversarySignManager Sign => AnniversarySignManager.Instance;

    protected override void OnStart()
    {
        var rewards = Sign.Days;
        for (var i = 0; i < Days.Count; i++)
        {
            // Doors and table rows are matched by index, so the table needs a row for each door. A
            // reward without goods leaves its door unlabelled.
            if (AnniversarySignManager.RewardOf(rewards[i].RewardID) is { } goods) Days[i].Init(i + 1, goods.Type, goods.Count);
        }

        Countdown.Show(SubTitleTxt, Sign.End ?? default);
        this.Listen(AnniversarySignManager.Instance.Changed, Refresh);
        Refresh();
        Ask();
    }

    /// <summary>A new day makes the old state void.</summary>
    private void Refresh()
    {
        var state = Sign.Data;
        // With lastSignDay 2 and canSignDay 4, doors 0 and 1 are taken, 2 and 3 are due, and the
        // rest wait. Without a state both comparisons are false, so no door is taken or due.
        for (var i = 0; i < Days.Count; i++) Days[i].Show(i < state?.lastSignDay, i >= state?.lastSignDay && i < state.canSignDay);
        RewardBtn.Interactable = state is { CanSign: true };
        if (state is null) Ask();
    }

    private void Ask()
    {
        // OnStart and Refresh can both ask; a second call is dropped while a reply is pending.
        if (isAsking) return;

        isAsking = true;
        Sign.RequestSignData(reply =>
        {
            isAsking = false;
            if (!IsDestroyed) ActivityDialogs.Accept(reply, OnCloseClick);
        });
    }

    private void OnSignRewardClick()
    {
        RewardBtn.Interactable = false;
        Sign.RequestSign(OnSigned);
    }

    private void OnSigned(NetReply<AnniversarySignData> reply)
    {
        if (IsDestroyed) return;

        // Runs before the reply is judged, so that a failed request makes the button usable again
        // if days are still due.
        Refresh();
        if (!ActivityDialogs.Accept(reply) || reply.Data is not { } signed) return;

        HomeUi.PlaySound("open");
        List<GoodsItemData> won = [.. signed.rewardIDS.Select(AnniversarySignManager.RewardOf).OfType<GoodsItemData>()];
        UIManager.Instance.ShowUIWithInputData(GameState.AnniversaryRewardGoodsDialog, UIGroup.FIRST, won);
    }

    private void OnCloseClick() => HomeUi.Close(GameState.AnniversarySignDialog);
}
