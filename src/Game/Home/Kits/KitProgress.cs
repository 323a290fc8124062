namespace Brenvale.Game.Home;

/// <summary>How many of a kit's levels, or of a category's kits, are finished.</summary>
public readonly record struct KitProgress(int Finished, int Total)
{
    public bool IsComplete => Finished >= Total;

    /// <summary>From 0 to 1; 0 when the total is 0.</summary>
    public float Ratio => Total == 0 ? 0 : (float)Finished / Total;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>The whole-model level counts as one more.</summary>
    public static KitProgress Of(Kit kit) => new(Player.GetKitFinishLevelCount(kit, true), Player.GetKitLevelCount(kit, true));

    /// <summary>Themes of single levels don't count.</summary>
    public static KitProgress Of(IReadOnlyCollection<ThemeData> themes) => new(
        themes.Count(theme => Player.IsAllLevelFinishedInKit(theme.KitId, true)),
            themes.Count(theme => theme.ThemeType != ThemeType.Level));

    public override string ToString() => $"{Finished}/{Total}";
}
