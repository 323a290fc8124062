namespace Brenvale.Game.Pets;

/// <summary>How the island's build screen opens.</summary>
/// <param name="IsFromGuide">The guide of the home goes on there.</param>
/// <param name="ShowsPlans">The list of all plans opens with it.</param>
public sealed record BuildChoice(BuildBtnTypeEnum Tab, bool IsFromGuide = false, bool ShowsPlans = false);
