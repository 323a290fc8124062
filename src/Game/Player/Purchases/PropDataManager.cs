using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Player;

/// <summary>The definitions of props and of the items in gift packages.</summary>
public sealed class PropDataManager : InnerSingleton<PropDataManager>
{
    public readonly Dictionary<int, PropInfo> propInfoDic = [];
    public readonly Dictionary<string, giftItemInfo> giftInfoDic = [];

    public void Init()
    {
        foreach (var row in LocalModelManager.Instance.PropInfo_PropInfo.GetAllBeans())
            propInfoDic[row.PropId] = new PropInfo(row.PropId, row.PropNameId, row.PropDes, row.PropIcon, (PropType)row.PropType);

        foreach (var row in LocalModelManager.Instance.GiftPackageInfo_GiftItem.GetAllBeans())
        {
            var id = $"{row.GiftItemId}";
            giftInfoDic[id] = new giftItemInfo(id, $"{row.GiftNameId}", (giftItemType)row.GiftItemType, row.GiftItemVal);
        }
    }

    public List<string> GetGiftItemIds() => [.. giftInfoDic.Keys];

    public giftItemInfo? GetGiftPackInfoById(string id) => giftInfoDic.TryGetValue(id, out var gift) ? gift : null;
}
