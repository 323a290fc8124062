/*
 * Shows the number of free props and, on receipt, reports the event, closes itself and asks for
 * the goods.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Puzzle;

/// <summary>Gives the player their first auto-finish props, however it is closed.</summary>
public sealed class AutoFinishFreeReceivePanel : Component
{
    private const int FreeProps = 2;
    private const int ReceivedReport = 1;

    public Text Count = null!;

    protected override void OnCreated() => Count.Text = Texts.Times(FreeProps);

    private void ReceiveFreeAutoFinishProps()
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.auto_num, ReceivedReport, FreeProps);
        UIManager.Instance.HideUI(GameState.AutoFinishFreeReceivePanel);
        PlayerDataManager.Instance.AddGoods(GoodsType.AutoFinishLevel, FreeProps, isClaimedInCallback: true, callBack: isAdded =>
        {
            // Marked as done only once the goods are really added; after a failure the guide stays
            // due, and ShowOnce can offer it again.
            if (isAdded) AutoFinishGuidePanel.SetDone();
        });
    }
}
