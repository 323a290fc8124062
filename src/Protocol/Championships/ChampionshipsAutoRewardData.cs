namespace Brenvale.Protocol;

/// <summary>Goods, and boxes with what is in them.</summary>
public sealed class ChampionshipsAutoRewardData
{
    public List<ChampionshipsBoxData> boxDataList = [];
    public List<CBagItem> goodsItemList = [];

    public bool IsEmpty() => boxDataList.Count == 0 && goodsItemList.Count == 0;
}
