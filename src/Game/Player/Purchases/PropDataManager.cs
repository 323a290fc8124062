/*
 * Init copies the prop and gift item tables into dictionaries, which the lookups read; until it
 * runs they find nothing. A later row with the same id replaces the earlier one.
 */
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Player;

/// <summary>The definitions of props and of the items in gift packages.</summary>
public sealed class PropDataManager : InnerSingleton<PropDataManager>
{
    public readonly Dictionary<int, PropInfo> PropInfoDic = [];
    public readonly Dictionary<string, GiftItemInfo> GiftInfoDic = [];

    public void Init()
    {
        foreach (var row in LocalModelManager.Instance.PropInfo_PropInfo.GetAllBeans())
            PropInfoDic[row.PropId] = new PropInfo(row.PropId, row.PropNameId, row.PropDes, row.PropIcon, (PropType)row.PropType);

        foreach (var row in LocalModelManager.Instance.GiftPackageInfo_GiftItem.GetAllBeans())
        {
            // Gift ids become text because callers look them up by string, as PurchasedLevels does
            // with "3" and "4".
            var id = $"{row.GiftItemId}";
            GiftInfoDic[id] = new GiftItemInfo(id, $"{row.GiftNameId}", (GiftItemType)row.GiftItemType, row.GiftItemVal);
        }
    }

    public List<string> GetGiftItemIds() => [.. GiftInfoDic.Keys];

    public GiftItemInfo? GetGiftPackInfoById(string id) => GiftInfoDic.TryGetValue(id, out var gift) ? gift : null;
}
