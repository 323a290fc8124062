using Brenvale.Server;
using Microsoft.Data.Sqlite;

namespace Brenvale.Desktop;

/// <summary>Ends a start that can't succeed. The player reads its message, in English only: the texts may be what is missing.</summary>
/// <param name="reason">What is wrong, and what the player can do about it.</param>
internal sealed class StartFailure(string reason, Exception? cause = null) : Exception(reason, cause)
{
    // Codes of SQLite.
    private const int ReadOnly = 8;
    private const int CanNotOpen = 14;

    private const string Reassurance = "\n\nYour saved game is safe.";
    private const string DamagedFiles = "Files of the game are damaged or missing. Please install it again." + Reassurance;

    public static StartFailure MissingContent =>
        new("The folder \"content\" is missing, which belongs beside the program. Please install the game again." + Reassurance);

    public static StartFailure DamagedContent => new(DamagedFiles);

    public static StartFailure MissingGraphics =>
        new("Its window needs a graphics card with OpenGL 3.3. Please install the newest driver of your graphics card.");

    /// <param name="place">The folder or file, or the system's words about it.</param>
    public static StartFailure LockedData(string place, Exception cause) =>
        new($"The game can't save here:\n{place}\n\nIs the disk full, or is this folder or file protected?", cause);

    /// <summary>Describes any problem that ended the game.</summary>
    /// <param name="dataFolder">Where the game saves; a database doesn't tell its own place.</param>
    public static StartFailure Of(Exception problem, string dataFolder) => problem switch
    {
        StartFailure known => known,
        NewerDataException => new("Your game was saved by a newer version. Please install the newest version." + Reassurance, problem),
        UnauthorizedAccessException => LockedData(problem.Message, problem),
        SqliteException { SqliteErrorCode: ReadOnly or CanNotOpen } => LockedData(dataFolder, problem),
        DllNotFoundException or FileNotFoundException => new(DamagedFiles, problem),
        _ => new($"An unexpected problem ended the game:\n{problem.Message}\n\nIf that happens again, please install it anew.", problem),
    };
}
