/*
 * Lists the kits of the tower and sells a change to another one. FortuneKitItem makes the list and
 * asks for confirmation, then calls Buy, which changes the kit only in the callback of the diamond
 * payment.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Another kit for diamonds, once all models of the first one are won.</summary>
public sealed class FortuneChangeKitPanel : Component
{
    private const int Change = 2;

    private readonly FortunePayment payment = new();

    public FortuneKitItem ChangeKitItem = null!;
    public Text LeftTimeTxt = null!;

    protected override void OnStart()
    {
        // Without an end time the countdown gets the default deadline.
        Countdown.Show(LeftTimeTxt, FortuneManager.Instance.End ?? default);
        ChangeKitItem.ShowKits(Buy);
    }

    private void Buy(int index, Kit kit) => payment.PayDiamonds(
        FortuneManager.ChangeKitNeedDiamondNum, ThinkingDiamondsConsumeScene.Diamond_FortuneChangeKit, () =>
        {
            HomeUi.Close(GameState.FortuneChangeKitPanel);
            // ChangeKit takes the place in the tower's list; the kit's own number goes only to
            // analytics.
            FortuneManager.Instance.ChangeKit(index);
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_lottery_choose, Change, (int)kit);
        });

    private void OnCloseClick() => UIManager.Instance.HideUI(GameState.FortuneChangeKitPanel);
}
