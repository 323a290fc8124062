using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Player;

/// <summary>What the tables know of goods. For a kind without a row, ids are -1 and texts empty.</summary>
public sealed class GoodItemsManager : InnerSingleton<GoodItemsManager>
{
    /// <summary>Raised when a panel that sells goods closes.</summary>
    public Signal SalePanelClosed { get; } = new();

    private readonly List<GoodsType> synGoodsList =
        [.. LocalModelManager.Instance.Goods_GoodsItem.GetAllBeans().Where(row => row.IsNeedSyn == 1).Select(row => (GoodsType)row.Id)];

    /// <summary>Whether the server keeps the count of this kind.</summary>
    public bool IsNeedSyn(GoodsType type) => Row(type)?.IsNeedSyn == 1;

    public List<GoodsType> GetAllNeedsSynGoodsList() => synGoodsList;

    public GoodsSubType GetSubType(GoodsType type) => (GoodsSubType)(Row(type)?.Type ?? 0);

    public int GetIconId(GoodsType type) => Row(type)?.IconId ?? -1;

    public int GetIconId(int goodsId) => GetIconId((GoodsType)goodsId);

    /// <summary>The name of a kind, in the player's language.</summary>
    public string GetIconName(GoodsType type) => GetSubType(type) == GoodsSubType.Furntinue_Draw
        ? PetHomeManager.Instance.GetFurnitureByDrawPaperId((int)type)?.FurnitureDrawName ?? ""
        : string.Concat((Row(type)?.Name ?? "").Split(',').Select(TextOf));

    /// <summary>Tells the player which goods are missing.</summary>
    public string TooFew(GoodsType type) =>
        GetIconName(type) is { Length: > 0 } name ? Texts.Get(TextId.StoreNeedMore, name) : Texts.Get(TextId.NotEnough);

    public string GetGoodsDescription(int goodsId) => GetGoodsDescription((GoodsType)goodsId);

    public string GetGoodsDescription(GoodsType type)
    {
        var text = TextOf(Row(type)?.Languageid);
        if (!IsCharacterPiece((int)type) || CharacterDataManager.Instance.GetCharacterByPieceType(type) is not { } character) return text;
        return text.Replace("{0}", character.GetName()).Replace("{1}", character.GetName());
    }

    /// <summary>What a kind costs; null for one that is not sold.</summary>
    public CommonBuyGoodsData? GetBuyGoodsData(GoodsType type) =>
        Row(type) is { BuyType: > 0 } row ? new CommonBuyGoodsData((int)type, row.BuyType, row.BuyPrice) : null;

    public int GetGoodBuyType(GoodsType type) => Row(type)?.BuyType ?? 0;

    public string GetGoodsGetMannerByGoodType(GoodsType type) => Row(type)?.GetManner ?? "";

    /// <summary>The id of the character, furniture or other object that a kind stands for.</summary>
    public int GetRelationIdByGoodsType(GoodsType type) => Row(type)?.ReleationId ?? -1;

    public int GetEffectCountByGoodsType(GoodsType type) => Row(type)?.EffectCount ?? -1;

    public bool IsCharacterPiece(int goodsId) => GetCharacterIdByPieceId((GoodsType)goodsId) > 0;

    public int GetCharacterIdByPieceId(GoodsType type) => RelationOf(type, GoodsSubType.Charactor_Piece);

    public int GetSkyIdByGoodsType(GoodsType type) => RelationOf(type, GoodsSubType.Home_Sky);

    public int GetDecorateIdByGoodsType(GoodsType type) => RelationOf(type, GoodsSubType.Home_Decorate);

    public int GetHouseModelIdByGoodsType(GoodsType type) =>
        RelationOf(type, GoodsSubType.SmallHouse_Draw, GoodsSubType.SmallHouse_GroundBase);

    public List<GoodsItemData> ParseGoodsTeamByIdToList(int teamId) =>
        LocalModelManager.Instance.Goods_GoodsTeam.GetBeanById(teamId) is { } team ? GoodsTeams.Parse(team) : [];

    /// <summary>Sums the counts of a kind that the team lists more than once.</summary>
    public Dictionary<GoodsType, int> ParseGoodsTeamByIdToDic(int teamId) =>
        ParseGoodsTeamByIdToList(teamId).AggregateBy(item => item.Type, 0, (sum, item) => sum + item.Count).ToDictionary();

    /// <summary>Adds a team that the server has booked already to the counts on this device.</summary>
    public void RewardGoodsTeamsById(int teamId, int coinScene = 0)
    {
        foreach (var (type, count) in ParseGoodsTeamByIdToDic(teamId)) GoodsTeams.Grant(type, count, coinScene);
    }

    internal static Goods_GoodsItem? Row(GoodsType type) => LocalModelManager.Instance.Goods_GoodsItem.GetBeanById((int)type);

    private static string TextOf(string? id) => IdList.Number(id) is > 0 and var text ? LanguageManager.Instance.GetInfoByID(text) : "";

    private int RelationOf(GoodsType type, params ReadOnlySpan<GoodsSubType> subTypes)
    {
        foreach (var subType in subTypes)
        {
            if (GetSubType(type) == subType) return GetRelationIdByGoodsType(type);
        }

        return -1;
    }
}
