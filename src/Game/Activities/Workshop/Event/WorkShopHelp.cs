namespace Brenvale.Game.Activities.Workshop;

/// <summary>The workshop's rules in words.</summary>
internal static class WorkShopHelp
{
    /// <param name="hasVideos">Videos and VIP plays are offered.</param>
    public static IEnumerable<string> Lines(bool hasVideos)
    {
        yield return "1. " + Texts.Get(TextId.WorkshopRuleParts, Texts.Get(TextId.WorkshopName));
        yield return $"2. {(hasVideos ? Texts.Get(TextId.WorkshopRuleRounds) + " " : "")}{Texts.Get(TextId.WorkshopRuleDaily)}";
        yield return "3. " + Texts.Get(TextId.WorkshopRuleFlowers);
        yield return "4. " + Texts.Get(TextId.WorkshopRuleLeftovers);
    }
}
