using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Home;

/// <summary>Which kits get the box of an activity, and with which icon.</summary>
internal static class ActivityKits
{
    private const string IconSheet = "TextureUI/Activity/ActivityIcon/ActivityIcon";

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static bool IsListedAsActivity(Kit kit) => AnyActivity(kit, (activity, mode) => activity.HasBox(kit, mode));

    public static bool IsRecommendedAsActivity(Kit kit) => AnyActivity(kit, (activity, mode) => activity.IsRecommended(kit, mode));

    /// <param name="number">A kit, or the icon that an activity has for all of its kits.</param>
    public static Sprite? GetAtlasImage(int number) => KitLook.FindSprite(IconSheet, $"KIT_ICON_{number}.png");

    private static bool AnyActivity(Kit kit, Func<IKitCard, PlayMode, bool> hasBox)
    {
        var modes = Player.LevelsOf(kit).Select(level => Player.GetLevelDataById(level)?.PlayMode ?? PlayMode.None)
            .Append(PlayMode.None).Distinct().ToList();
        return ActivityManagers.All<IKitCard>().Exists(activity => modes.Exists(mode => hasBox(activity, mode)));
    }
}
