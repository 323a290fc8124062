using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Finds the theme that shows only one kit.</summary>
internal static class KitThemes
{
    /// <summary>Without a row of its own, a kit's theme has the next number.</summary>
    public static int Of(int kit) =>
        LocalModelManager.Instance.LevelConfig_LevelTheme.GetAllBeans().Find(theme => theme.IdArray == $"{kit}")?.Id ?? kit + 1;
}
