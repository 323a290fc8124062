/*
 * Lists a box's models and goods as copies of one item and lets the player claim them when the box
 * is ready. A claim goes from the button through the manager to OnClaimed, which turns models paid
 * out as coins into coin items. FlyAndClose then closes the panel, sends the goods flying on the
 * main panel and opens the reward screen for a new model. The box from Init and the list of copies
 * are shared by these steps.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The big gift: what it holds, and its claim once the tokens are reached.</summary>
public sealed class SevenSignGiftBagPanel : DataPanelBase
{
    private const float ConversionTime = 2;

    /// <summary>Hidden; every model and every kind of goods is a copy of it.</summary>
    public CommonRewardInfoItem GiftItem = null!;
    public Button ReceiveBtn = null!;
    public SceneObject Missing = null!;
    public Text MissingText = null!;

    private SevenSignBoxData? data;
    private List<CommonRewardInfoItem> giftItems = [];

    private static SevenSignManager Sign => SevenSignManager.Instance;

    /// <param name="data">The box.</param>
    public override void Init(object? data)
    {
        if (data is not SevenSignBoxData box) return;
        this.data = box;
        // Models come before goods, so a model's index in RewardLevelList is also the index of its
        // copy in giftItems. OnClaimed relies on this order.
        var contents = box.RewardLevelList.Select(level => (Level: level, Item: (CBagItem?)null))
            .Concat(box.RewardItemList.Select(item => (Level: 0, Item: (CBagItem?)item)));
        giftItems = GiftItem.ShowCopies(contents, (copy, entry) =>
        {
            if (entry.Item is { } item) copy.ShowGoods((GoodsType)item.itemId, Texts.Times(item.itemNum));
            else copy.ShowLevel((PuzzleName)entry.Level);
        });
        var isReady = box.TaskStatus == SevenSignStatus.CanReceive;
        ReceiveBtn.Owner.SetActive(isReady);
        Missing.SetActive(!isReady);
        MissingText.Text = Texts.Progress(PlayerDataManager.Instance.GetGoods(GoodsType.SevenSignToken), box.NeedToken);
    }

    public override void Reset() => CancelCalls();

    public void OnReceiveBtnClick()
    {
        // Blocks a second claim while the request is under way.
        ReceiveBtn.Interactable = false;
        Sign.RequestSevenSignBoxReward(data!, OnClaimed);
    }

    public void CloseUI() => UIManager.Instance.HideUI(GameState.SevenSignGiftBagPanel);

    /// <summary>Models that the player had already turn into coins before everything flies to its counter.</summary>
    private void OnClaimed(NetReply<SevenSignGlobalData> reply)
    {
        // The panel may be gone when the reply comes. From here on, data is the reply and
        // this.data the box.
        if (this == null || !Sign.Accept(reply, CloseUI) || reply.Data is not { } data) return;
        // An item whose id is one of the box's models holds the coins paid for that model. With
        // models 101 and 102, an item 102 with number 50 turns the second copy into 50 coins.
        var converted = data.itemList.FindAll(item => this.data!.RewardLevelList.Contains(item.itemId));
        foreach (var coins in converted)
            giftItems[this.data!.RewardLevelList.IndexOf(coins.itemId)].TurnInto(GoodsType.Coin, coins.itemNum);
        HomeUi.PlaySound("reward");
        // The wait gives the coins time to be seen; without a conversion there is no delay.
        CallLater(() => FlyAndClose(data, converted), converted.Count > 0 ? ConversionTime : 0);
    }

    private void FlyAndClose(SevenSignGlobalData reward, List<CBagItem> converted)
    {
        CloseUI();
        // Converted entries carry model ids, not goods, so they are taken out and one coin entry
        // stands for them all.
        var goods = reward.itemList.Except(converted);
        if (converted.Count > 0) goods = goods.Append(new() { itemId = (int)GoodsType.Coin });
        HomeUi.Find<SevenSignPanel>(GameState.SevenSignPanel).OrNone()?.Fly(goods);
        // Only the first model with status 0 gets the reward screen.
        if (reward.sevenTaskBoxMode.Find(model => model.modelStatus == 0) is { } model)
            UIManager.Instance.ShowUIWithInputData(GameState.SevenSignRewardPanel, UIGroup.SECOND, (PuzzleName)model.modelId);
    }
}
