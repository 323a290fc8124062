/*
 * Compares the player's tokens, rank and pieces with the prices of models and characters to tell
 * what can be unlocked. Characters go through IsCanUnlockArenaCharacter to CanPay, which reads the
 * costs from the character's own data; models go through LockedModels to CanBuyModel, which reads
 * the shop table. Nothing is spent or stored here, so each answer holds only for the current
 * balances.
 */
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
    public bool IsCanUnlockArenaCharacter(CharacterData? item, out CharacterForm level)
    {
        level = CharacterForm.None;
        if (item is null) return false;

        // Second is considered only once First is unlocked, so a locked First is the answer even
        // if Second could be paid.
        var next = !item.IsUnlockedByLevel(CharacterForm.First) ? CharacterForm.First
            : !item.IsUnlockedByLevel(CharacterForm.Second) ? CharacterForm.Second
            : CharacterForm.None;
        if (next == CharacterForm.None || !CanPay(item, next)) return false;

        level = next;
        return true;
    }

    public bool IsCanUnlockCharacter(int characterId) =>
        IsCanUnlockArenaCharacter(CharacterDataManager.Instance.GetCharacterDataById(characterId), out _);

    public bool IsHadRedDotOfCharacter(int characterId) =>
        characterId == GetCurrentSeasonCharacterId() && IsCanUnlockCharacter(characterId);

    /// <summary>The tokens for the season's next model, else for its character; 0 when both are there.</summary>
    public int GetFirstUnlockNeedTokenNum()
    {
        // Gives 0 when no model is locked, and also when the first locked one has no price; both
        // lead on to the character.
        var price = LockedModels().Select(PriceOfModel).FirstOrDefault();
        if (price > 0) return price;

        var character = CharacterDataManager.Instance.GetCharacterDataById(GetCurrentSeasonCharacterId());
        if (character is null || !character.IsArenaCharacter() || character.IsUnlockedByLevel(CharacterForm.First)) return 0;

        // A level character has its token cost in the second place of the list, others in the
        // first.
        var place = character.IsLevelCharacter ? 1 : 0;
        return character.NormalUnlockType.ElementAtOrDefault(place) == GoodsType.BattleAreaToken
            ? character.NormalUnlockNeedCount.ElementAtOrDefault(place)
            : 0;
    }

    /// <summary>The models of the season, and then its character, that can be unlocked now.</summary>
    public int GetCanUnlockModelAndCharacterCount()
    {
        // Each model is tested alone against the full balance: with 100 tokens, two models at 80
        // both count. The character adds one only if the season's last model is among them.
        var affordable = LockedModels().Where(CanBuyModel).ToList();
        var last = Player.GetKitLevelList((Kit)GetLevelKitId()).LastOrDefault();
        return affordable.Count + (affordable.Contains(last) && IsHadRedDotOfCharacter(GetCurrentSeasonCharacterId()) ? 1 : 0);
    }

    private IEnumerable<int> LockedModels() =>
        Player.GetKitLevelList((Kit)GetLevelKitId()).Where(level => !Player.GetIsUnlocked((PuzzleName)level));

    private bool CanBuyModel(int level) => GetArenaShopArenaShop(level, ArenaBuyType.KitLevel, CharacterForm.None) is { } row
        && GetCurrentTokens() >= PriceOfModel(level) && FrontSeasonArenaLevel >= RankFor(row);

    private int PriceOfModel(int level) => GetArenaShopPriceNum(level, ArenaBuyType.KitLevel, CharacterForm.None);

    private bool CanPay(CharacterData item, CharacterForm form)
    {
        if (item.NormalUnlockType.Count == 0 || item.HerUnlockType.Count == 0) return false;

        var isFirst = form == CharacterForm.First;
        var (types, counts) = isFirst
            ? (item.NormalUnlockType, item.NormalUnlockNeedCount)
            : (item.HerUnlockType, item.HerUnlockNeedCount);
        if (counts.Count == 0 || GetGoodsCount(types[0], false) < counts[0]) return false;
        // One cost in either list is enough to end the check here, with the first cost already
        // met.
        if (item.NormalUnlockType.Count < 2 || item.HerUnlockType.Count < 2) return true;

        // For First, tokens of past seasons help only with a character of another season: 60
        // tokens and 50 past ones meet a cost of 100 there, but not for the current character.
        // Second counts pieces instead.
        var had = isFirst
            ? GetGoodsCount(types[1], item.Id != GetCurrentSeasonCharacterId())
            : item.GetHadPieceCount(CharacterForm.Second);
        return counts.Count > 1 && had >= counts[1];
    }
}
