/*
 * Builds paths by plain concatenation onto the application's content and data folders.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Paths of packaged and of persistent files.</summary>
public static class FileUtils
{
    /// <summary>
    /// Ends in the slash that GetStreamingPath relies on, as it adds none itself.
    /// </summary>
    public static string DATA_ROOT_PATH => App.Current.Files.Content + "/";

    public static string DATA_PERSISTENT_PATH => App.Current.Files.Data + "/";

    public static string GetStreamingPath(string file) => DATA_ROOT_PATH + file;

    public static string GetPersistentPath(string file) => DATA_PERSISTENT_PATH + file;

    public static string GetLocalPath(string file) => file;
}
