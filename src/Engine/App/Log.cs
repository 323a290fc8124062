/*
 * Forwards each line to the log of the calling thread's current application, and throws when there
 * is none.
 */
namespace Brenvale.Engine;

/// <summary>Writes to the running application's log.</summary>
public static class Log
{
    public static void Info(string text) => App.Current.Log.Info(text);

    public static void Warning(string text) => App.Current.Log.Warning(text);

    public static void Error(string text) => App.Current.Log.Error(text);
}
