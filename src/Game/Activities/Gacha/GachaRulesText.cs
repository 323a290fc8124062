/*
 * Puts the rules together from text blocks, chosen by the number of kits and characters and by
 * their rarity.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>Chooses the rules that fit the gacha's kits and characters.</summary>
internal static class GachaRulesText
{
    public static string For(List<int> kits, List<int> characters)
    {
        var crystals = Texts.Get(TextId.GachaRulesCrystals);
        if (kits.Count == 2 && characters.Count == 2 && characters.TrueForAll(IsSsr))
            return $"{Texts.Get(TextId.GachaRulesPrizes)}\n{Texts.Get(TextId.GachaRulesWish)}\n"
                + $"{crystals}\n{Texts.Get(TextId.GachaRulesFavoured)}";

        // Two kits with one character get the text for some characters; two with two that are not
        // all SSR get GachaRulesCharacters.
        var ending = kits.Count == 1 ? TextId.GachaRulesOneKit
            : characters.Count < kits.Count ? TextId.GachaRulesSomeCharacters
            : TextId.GachaRulesCharacters;
        // Here the crystals block comes first, so its "2." is removed.
        return $"{crystals.Replace("2.", "").TrimStart()}\n{Texts.Get(ending)}";
    }

    /// <summary>
    /// An unknown character counts as not SSR.
    /// </summary>
    private static bool IsSsr(int character) =>
        CharacterDataManager.Instance.GetCharacterDataById(character)?.Rarity == CharacterRarityLevel.SSR;
}
