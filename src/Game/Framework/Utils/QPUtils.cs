using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Folders, scenes and measures of the running game.</summary>
public static class QPUtils
{
    private const string Letters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

    /// <summary>Where lasting files are kept.</summary>
    public static string PersistentDataPath => App.Current.Files.Data;

    /// <summary>Where files may vanish between two runs.</summary>
    public static string TemporaryCachePath => App.Current.Files.Temporary;

    public static string DirSeparator => Path.DirectorySeparatorChar.ToString();

    public static string RandomString(int length) => U2Utils.DrawLetters(Letters, length);

    /// <summary>Pixels of a part of the screen's width.</summary>
    public static int GetPixelWidth(float screenWidthPortion) => (int)(App.Current.Screen.Width * screenWidthPortion);

    /// <summary>Pixels of a part of the screen's height.</summary>
    public static int GetPixelHeight(float screenHeightPortion) => (int)(App.Current.Screen.Height * screenHeightPortion);

    public static void LoadScene(string sceneName) => App.Current.Get<Scenes>().Load(sceneName);

    public static string GetLoadedSceneName() => App.Current.Get<Scenes>().Active;

    public static void ReloadScene() => LoadScene(GetLoadedSceneName());
}
