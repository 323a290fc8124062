using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>A feature to which a random player keeps returning, which leads deeper into it than equal chances would.</summary>
/// <param name="Words">Controls with one of these words in their path belong to the feature, or lead there.</param>
/// <param name="Activity">Its tab in the activity hub.</param>
internal sealed record Interest(string Name, string[] Words, OverallActivityType Activity = OverallActivityType.None)
{
    // The dialogs of an activity begin with its name, or at least with so many of its letters.
    private const int NameLength = 6;

    private static readonly OverallActivityType[] withoutTab =
        [OverallActivityType.None, OverallActivityType.Tamberlo, OverallActivityType.EntityModel, OverallActivityType.PuzzleDiversified];

    public static IReadOnlyList<Interest> All { get; } =
    [
        new("draws", ["Gacha", "Lottery"]),
        new("arena", ["ExploreBtn", "Arena"]),
        new("garden", ["ExploreBtn", "Islands/panel/Garden", "CivilizationTree"]),
        new("tower", ["ExploreBtn", "Islands/panel/Tower", "/Tower"]),
        new("expeditions", ["ExploreBtn", "Mystery", "Dispatch"]),
        new("pet home", ["pethomeBtn", "PetHome", "SmallHouse", "Pet", "Build"]),
        new("festival", ["FestivalEnter", "Festival", "Anniversary"]),
        new("wish trees", ["WishTree"]),
        new("second world", ["mainPageBtn", "SecondWorld", "WorldChoice", "secondWorld", "CharacterChoice", "CityGift", "TreasureBox"]),
        new("store", ["ShopEnter", "Store", "Gift"]),
        new("characters", ["Charact"]),
        new("kits", ["KitBtn", "Kit"]),
        .. Enum.GetValues<OverallActivityType>().Except(withoutTab).Select(Of),
    ];

    public bool IsAvailable => Activity == OverallActivityType.None || Hub.GetActivity(Activity)?.IsOverAllActivated() == true;

    private static OverallActivityManager Hub => OverallActivityManager.Instance;

    private string Tab => $"/Toggle_Item_{Hub.GetOverallActivitySortID(Activity)}";

    public bool Covers(string path) =>
        Words.Any(path.Contains) || (Activity != OverallActivityType.None && path.EndsWith(Tab, StringComparison.Ordinal));

    private static Interest Of(OverallActivityType activity) =>
        new($"{activity}", ["OverallActivityEnter", $"/{$"{activity}"[..Math.Min(NameLength, $"{activity}".Length)]}"], activity);
}
