using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>The data folder and the open scene of the running game.</summary>
public static class QPUtils
{
    /// <summary>Where lasting files are kept.</summary>
    public static string PersistentDataPath => App.Current.Files.Data;

    public static string GetLoadedSceneName() => App.Current.Get<Scenes>().Active;
}
