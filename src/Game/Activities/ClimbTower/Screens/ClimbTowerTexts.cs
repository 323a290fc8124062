/*
 * Builds the longer texts of the stair events and towers from localized pieces, prices and limits.
 * The rules come in two forms: Troy and dinosaur events pass their own lines through Numbered,
 * while towers and the tour share the list in Rules, which carries no numbers, and supply only one
 * line of it. Describe and KeyOffer choose a text by card type or activity type, with a general
 * text for whatever has no case.
 */
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Texts that several screens of the stair events and climb towers share.</summary>
internal static class ClimbTowerTexts
{
    /// <summary>What the stairs and their cards are good for, in two sentences.</summary>
    public static string CardHint => $"{Texts.Get(TextId.StairHint, 3, 1)}\n{Texts.Get(TextId.CardPairHint)}";

    /// <summary>Names what a turned card has brought.</summary>
    public static string Describe(TurnedCard card) => card.Type switch
    {
        ClimbTowerRewardType.COIN => NameOf(GoodsType.Coin, card.Count),
        ClimbTowerRewardType.CHARACTERFRAGMENT => NameOf(ClimbTowerAroundWorldActivityManager.Instance.PieceGoods, card.Count),
        ClimbTowerRewardType.FRAGMENT => Texts.Get(TextId.StairCardOfPair, LevelNames.Of((PuzzleName)card.Id)),
        _ => Texts.Get(TextId.StairCardEmpty),
    };

    /// <summary>
    /// The values fill the placeholders of each text by position, so their order must match the
    /// texts. The apple rule takes the limit of free keys twice, before and after the level price.
    /// </summary>
    public static string[] TroyRules(string kit) => Numbered(
        Texts.Get(TextId.TroyRuleModels, StairBattleData.LevelCount),
        Texts.Get(TextId.StairRuleClimb),
        Texts.Get(TextId.TroyRuleApples, StairEvent.MostFreeKeys, StairEvent.LevelPrice, StairEvent.MostFreeKeys),
        Texts.Get(TextId.TroyRuleMoreApples, StairEvent.MostKeysFromLevels, StairEvent.LevelPrice));

    public static string[] DinosaurRules(string kit)
    {
        // Looked up once for two rules, where it is the second value in one and the first in the
        // other.
        var leaves = Texts.Get(TextId.Leaves);
        return Numbered(
            Texts.Get(TextId.DinosaurRuleModels, StairBattleData.LevelCount, Texts.Get(TextId.DinosaurTrail), kit),
            Texts.Get(TextId.StairRuleClimb),
            Texts.Get(TextId.DinosaurRuleLeaves, StairEvent.MostFreeKeys, leaves),
            Texts.Get(TextId.DinosaurRuleMoreLeaves, leaves, StairEvent.MostKeysFromLevels, StairEvent.LevelPrice));
    }

    /// <summary>Asks whether to buy the keys for a level.</summary>
    public static string KeyOffer(StairActivity activity, StairScreens screens, int diamonds) => activity switch
    {
        StairEvent => Texts.Get(TextId.OutOfKeys, Texts.Get(screens.KeyName), diamonds, activity.GetConsumeTicketCount()),
        UpStairsActivityManager => Texts.Get(TextId.TicketForDiamonds, diamonds),
        _ => Texts.Get(TextId.PlayOnForDiamonds, diamonds),
    };

    public static string[] TowerRules(string kit) => Rules(Texts.Get(TextId.StairRuleTop, kit));

    public static string[] TourRules(string kit) =>
        Rules(Texts.Get(TextId.TourRuleTop, kit, ClimbTowerAroundWorldActivityManager.Instance.CharacterName));

    /// <summary>
    /// Gives the name, a space and the count as Texts.Times writes it.
    /// </summary>
    private static string NameOf(GoodsType goods, int count) =>
        $"{GoodItemsManager.Instance.GetIconName(goods)} {Texts.Times(count)}";

    /// <summary>
    /// The index starts at 0, so two rules "a" and "b" become "1. a" and "2. b".
    /// </summary>
    private static string[] Numbered(params string[] rules) => [.. rules.Select((rule, index) => $"{index + 1}. {rule}")];

    /// <summary>
    /// The line that differs between tower and tour always stands third among the six.
    /// </summary>
    private static string[] Rules(string top) =>
    [
        Texts.Get(TextId.StairRuleCards, 3, 1), Texts.Get(TextId.StairRuleKeys), top,
        Texts.Get(TextId.StairRuleTime), Texts.Get(TextId.StairRuleMoreKeys), Texts.Get(TextId.StairRuleTickets),
    ];
}
