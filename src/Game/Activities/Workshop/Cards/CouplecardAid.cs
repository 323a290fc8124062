using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>Help that is sold during a round.</summary>
/// <param name="Question">A text with {0} for the price in diamonds and {1} for the percent by which the road is slowed down.</param>
/// <param name="Tip">A second text; 0 for none.</param>
/// <param name="Picture">That of its button.</param>
/// <param name="Report">Its name in attribution reports, after that of the season.</param>
internal sealed record CouplecardAid(
    int Price, int Question, int Tip, string Picture, ThinkingDiamondsConsumeScene Scene, string Report, ThinkingEventKey Event)
{
    public static readonly CouplecardAid Skip = new(
        15, TextId.CardsSkip, TextId.CardsKeepFound, "icons/wand", ThinkingDiamondsConsumeScene.Diamond_WorkShopSikpScene, "skip",
        ThinkingEventKey.event_workshop_skip);

    private static readonly CouplecardAid slowdown = new(
        10, TextId.CardsSlowDown, 0, "icons/hourglass", ThinkingDiamondsConsumeScene.Diamond_WorkShopSlowTownScene, "slow",
        ThinkingEventKey.event_workshop_slow);

    private static readonly CouplecardAid longSlowdown = slowdown with
    {
        Question = TextId.CardsSlowDownLonger,
        Report = "slow_30",
        Event = ThinkingEventKey.event_workshop_slow_30,
    };

    public static CouplecardAid SlowdownOf(CouplecardModeType mode) => mode == CouplecardModeType.Unlimited ? longSlowdown : slowdown;
}
