using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>
/// Owns the record of every character. Lists, counts, unlocks, exchanges, favourites and offers are extension members in this folder.
/// </summary>
public sealed partial class CharacterDataManager : InnerSingleton<CharacterDataManager>
{
    public Signal EntranceChanged { get; } = new();

    /// <summary>The id and the change, for a character with one form.</summary>
    public Signal<int, int> PiecesChanged { get; } = new();

    public Signal<int> UnlockChanged { get; } = new();
    public Signal<int> InfoRewardChanged { get; } = new();
    public Signal<int> FavouriteChanged { get; } = new();
    public Signal<int> HeadPiecesChanged { get; } = new();

    /// <summary>The outcome of a trade of universal pieces; the goods are already set.</summary>
    public Signal<NetReply<UniversalCharPieceExchangeData>> UniversalPiecesAnswered { get; } = new();

    // The dialogs raise these for the screens below them.
    public Signal PetPiecesClosed { get; } = new();
    public Signal TipClosed { get; } = new();
    public Signal PromotionBought { get; } = new();
    public Signal LevelUpClosed { get; } = new();

    private readonly LevelStarList costs = new();

    private readonly AccountLocal<List<CharacterData>> characters =
        new(() => [.. LocalModelManager.Instance.Charactors_Charactor.GetAllBeans().Select(row => new CharacterData(row))]);

    /// <summary>In the table's order.</summary>
    public List<CharacterData> AllCharacterDatas => characters.Value;

    public void InitFormServer()
    {
        foreach (var data in AllCharacterDatas.Where(data => data.IsOpen())) data.InitCharacterLocalGoodsCount();
    }

    public CharacterData? GetCharacterDataById(int id)
    {
        foreach (var data in AllCharacterDatas)
        {
            if (data.Id == id) return data;
        }

        return null;
    }

    public CharacterData? GetCharacterDataById(CharacterEnum character) => GetCharacterDataById((int)character);

    public bool CharacterIsUnlocked(int id) => GetCharacterDataById(id)?.IsUnlocked() == true;

    public bool CharacterIsUnlocked(int id, CharacterForm form) => GetCharacterDataById(id)?.IsUnlockedByLevel(form) == true;

    public GoodsType GetPieceGoodsTypeByCharacterId(int id, CharacterForm form) => GetCharacterDataById(id)?.GetPieceGoodsType(form) ?? 0;

    /// <summary>Closes the named characters. Without any, all but the table's last one are opened again.</summary>
    public void UpdateCharacterShowStatusFromServer(List<int>? needClosedIds)
    {
        if (needClosedIds is { Count: > 0 })
        {
            foreach (var id in needClosedIds) GetCharacterDataById(id)?.OpenState = 0;
            return;
        }

        foreach (var data in AllCharacterDatas.SkipLast(1).Where(data => data.OpenState is 0 or 2)) data.OpenState = 1;
    }

    /// <summary>Takes each cost table that is not empty.</summary>
    public void UpdateCostsFromServer(LevelStarList tables)
    {
        if (tables.srLevel.Count > 0) costs.srLevel = tables.srLevel;
        if (tables.ssrLevel.Count > 0) costs.ssrLevel = tables.ssrLevel;
        if (tables.srStar.Count > 0) costs.srStar = tables.srStar;
        if (tables.ssrStar.Count > 0) costs.ssrStar = tables.ssrStar;
    }

    /// <summary>What the steps from <paramref name="start"/> to <paramref name="end"/> cost; a star counts six steps.</summary>
    public int GetNeedCostNumByLvAndType(CharacterRarityLevel rarity, int start, int end, GoodsType goods, CharacterUpType upType)
    {
        if (rarity is not (CharacterRarityLevel.SR or CharacterRarityLevel.SSR)) return 0;

        var (levels, stars) = rarity == CharacterRarityLevel.SSR ? (costs.ssrLevel, costs.ssrStar) : (costs.srLevel, costs.srStar);
        var steps = upType switch
        {
            CharacterUpType.Level => levels.Select(row => (Step: row.levelId, Cost: row.changeItem)),
            CharacterUpType.Star => stars.Select(row => (Step: row.starLevel * 6 + row.starStage, Cost: row.changeItem)),
            _ => [],
        };
        return steps.Where(row => row.Step >= start && row.Step < end).SelectMany(row => row.Cost)
            .Where(item => item.itemId == (int)goods).Sum(item => item.itemNum);
    }

    public void UpdateBaseAttriInfo(List<BaseAttrib> attributes)
    {
        foreach (var entry in attributes) GetCharacterDataById(entry.id)?.UpdateBaseAttriInfo(entry.baseAttribList);
    }

    /// <summary>Only tells the screens: the pieces themselves are goods.</summary>
    public void ChangeCharacterPieceCountById(int id, int change)
    {
        if (GetCharacterDataById(id) is { IsLevelCharacter: false }) PiecesChanged.Raise(id, change);
    }

    /// <summary>Marks the archive reward of the first form as taken, or that of the second when the first one is.</summary>
    public void RecordGetOpenInfoRewardById(int id)
    {
        if (GetCharacterDataById(id) is not { } data) return;

        data.RecordHadGetOpenInfoReward(data.IsHadGetOpenInfoReward() ? CharacterForm.Second : CharacterForm.First);
        InfoRewardChanged.Raise(id);
    }
}
