using Brenvale.Game.Characters;

namespace Brenvale.Game.Arena;

/// <summary>What the player's tokens and rank can unlock now.</summary>
public sealed partial class ArenaManager
{
    /// <summary>A count as the arena's prices see it. A character of a past season may cost both kinds of tokens together.</summary>
    public int GetGoodsCount(GoodsType type, bool isLastSeasonCharacterId) => type switch
    {
        GoodsType.BattleArenaTier => FrontSeasonArenaLevel,
        GoodsType.BattleAreaToken => GetCurrentTokens() + (isLastSeasonCharacterId ? GetToken2() : 0),
        _ => Player.GetGoods(type),
    };

    /// <param name="level">The form that can be unlocked; none without one.</param>
    public bool IsCanUnLockArenaCharactor(CharactorData? item, out CharactorLevel level)
    {
        level = CharactorLevel.None;
        if (item is null) return false;

        var next = !item.IsUnLockedByLevel(CharactorLevel.First) ? CharactorLevel.First
            : !item.IsUnLockedByLevel(CharactorLevel.Second) ? CharactorLevel.Second
            : CharactorLevel.None;
        if (next == CharactorLevel.None || !CanPay(item, next)) return false;

        level = next;
        return true;
    }

    public bool IsCanUnlockCharactor(int charactorId) =>
        IsCanUnLockArenaCharactor(CharactorDataManager.Instance.GetCharactorDataById(charactorId), out _);

    public bool IsHadRedDotOfCharactor(int charactorId) =>
        charactorId == GetCurrentSeasonCharacterId() && IsCanUnlockCharactor(charactorId);

    /// <summary>The tokens for the season's next model, else for its character; 0 when both are there.</summary>
    public int GetFirstUnlockNeedTokenNum()
    {
        var price = LockedModels().Select(PriceOfModel).FirstOrDefault();
        if (price > 0) return price;

        var character = CharactorDataManager.Instance.GetCharactorDataById(GetCurrentSeasonCharacterId());
        if (character is null || !character.isArenaCharactor() || character.IsUnLockedByLevel(CharactorLevel.First)) return 0;

        var place = character.isLevelCharactor ? 1 : 0;
        return character.normalUnlockType.ElementAtOrDefault(place) == GoodsType.BattleAreaToken
            ? character.normalUnlockNeedCount.ElementAtOrDefault(place)
            : 0;
    }

    /// <summary>The models of the season, and then its character, that can be unlocked now.</summary>
    public int GetCanUnlockModelAndCharactorCount()
    {
        var affordable = LockedModels().Where(CanBuyModel).ToList();
        var last = Player.GetKitLevelList((Kit)GetLevelKitId()).LastOrDefault();
        return affordable.Count + (affordable.Contains(last) && IsHadRedDotOfCharactor(GetCurrentSeasonCharacterId()) ? 1 : 0);
    }

    private IEnumerable<int> LockedModels() =>
        Player.GetKitLevelList((Kit)GetLevelKitId()).Where(level => !Player.GetIsUnLock((PuzzleName)level, true, false));

    private bool CanBuyModel(int level) => GetArenaShopArenaShop(level, ArenaBuyType.KitLevel, CharactorLevel.None) is { } row
        && GetCurrentTokens() >= PriceOfModel(level) && FrontSeasonArenaLevel >= RankFor(row);

    private int PriceOfModel(int level) => GetArenaShopPriceNum(level, ArenaBuyType.KitLevel, CharactorLevel.None);

    private bool CanPay(CharactorData item, CharactorLevel form)
    {
        if (item.normalUnlockType.Count == 0 || item.herUnlockType.Count == 0) return false;

        var isFirst = form == CharactorLevel.First;
        var (types, counts) = isFirst
            ? (item.normalUnlockType, item.normalUnlockNeedCount)
            : (item.herUnlockType, item.herUnlockNeedCount);
        if (counts.Count == 0 || GetGoodsCount(types[0], false) < counts[0]) return false;
        if (item.normalUnlockType.Count < 2 || item.herUnlockType.Count < 2) return true;

        var had = isFirst
            ? GetGoodsCount(types[1], item.Id != GetCurrentSeasonCharacterId())
            : item.GetHadPieceCount(CharactorLevel.Second);
        return counts.Count > 1 && had >= counts[1];
    }
}
