using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>What a city's gift held. A character whose pieces are complete introduces itself afterwards.</summary>
public sealed class CityGiftRewardPopPanel : DataPanelBase
{
    /// <summary>Hidden; every reward is a copy of it.</summary>
    public CommonRewardInfoItem Reward = null!;

    private List<CBagItem> receiveItemList = [];

    /// <param name="data">The goods.</param>
    public override void Init(object? data)
    {
        receiveItemList = data as List<CBagItem> ?? [];
        Reward.ShowCopies(receiveItemList, (copy, item) => copy.ShowGoods((GoodsType)item.itemId, Texts.Times(item.itemNum)));
        HomeUi.PlaySound("reward");
    }

    public override void Reset()
    {
    }

    public void OnCloseBtnCallBack()
    {
        UIManager.Instance.HideUI(GameState.CityGiftRewardPopPanel);
        CharacterPrompts.Show(receiveItemList.Select(item => GoodItemsManager.Instance.GetCharacterIdByPieceId((GoodsType)item.itemId)));
    }
}
