/*
 * Checks that GachaRulesText.For fits its wording to the number of kits and characters and to
 * their rarity: each case compares the closing passage and whether the passage on the wish occurs.
 */
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Activities;

public sealed class GachaRulesTests
{
    [Theory]
    [InlineData(1, 1, TextId.GachaRulesOneKit, false)]
    [InlineData(2, 1, TextId.GachaRulesSomeCharacters, false)]
    [InlineData(3, 3, TextId.GachaRulesCharacters, false)]
    [InlineData(2, 2, TextId.GachaRulesFavoured, true)]
    [InlineData(2, 2, TextId.GachaRulesCharacters, false, CharacterRarityLevel.SR)]
    public void TheRulesFitTheNumberOfKitsAndCharacters(
        int kits, int characters, int ending, bool hasWish, CharacterRarityLevel rarity = CharacterRarityLevel.SSR)
    {
        using var stage = new PanelStage();
        // Whichever character of that rarity comes first will do. It and kit 1 are repeated, so
        // the cases differ in counts and rarity alone.
        var rare = CharacterDataManager.Instance.AllCharacterDatas.First(each => each.Rarity == rarity).Id;
        var rules = GachaRulesText.For([.. Enumerable.Repeat(1, kits)], [.. Enumerable.Repeat(rare, characters)]);
        Assert.EndsWith(Texts.Get(ending), rules);
        Assert.Equal(hasWish, rules.Contains(Texts.Get(TextId.GachaRulesWish), StringComparison.Ordinal));
    }
}
