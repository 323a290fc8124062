/*
 * Lists the cards passed to Init, one line each, and claims them all with a single request. An
 * accepted reply closes the panel and lets the diamonds fly.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Collects today's diamonds of all cards in one tap.</summary>
public sealed class FestivalReceivedDiamondPanel : DataPanelBase
{
    /// <summary>Hidden; the diamonds of every card are a copy of it.</summary>
    public FestivalReceiveDiamondItem ReceiveDiamondItem = null!;
    public Button GetRewardBtn = null!;

    private List<GiftPackList> cards = [];

    public override void Init(object? data)
    {
        if (data is not List<GiftPackList> due) return;

        cards = due;
        ReceiveDiamondItem.ShowCopies(cards, (line, card) => line.Init(card.dailyDiamond));
    }

    public override void Reset()
    {
    }

    public void GetRewardHandler()
    {
        // Locked until the reply arrives, so that a second tap cannot send the same card ids
        // again.
        GetRewardBtn.Interactable = false;
        FestivalManager.Instance.RequestReceiveGift(this, cards.ConvertAll(card => card.id), OnClaimed);
    }

    public void CloseHandler() => HomeUi.Close(GameState.FestivalReceivedDiamondPanel);

    private void OnClaimed(NetReply<FestivalConfigData> reply)
    {
        GetRewardBtn.Interactable = true;
        if (!FestivalDialogs.Accept(reply, CloseHandler)) return;

        CloseHandler();
        // The sum comes from the cards given to Init, not from the reply: cards of 60 and 100 fly
        // as 160 diamonds.
        OfferUi.Fly([new GoodsItemData(GoodsType.Diamond, cards.Sum(card => card.dailyDiamond))]);
    }
}
