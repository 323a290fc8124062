namespace Brenvale.Desktop;

/// <summary>Ends a start that can't succeed. The player reads its message, in English only: the texts may be what is missing.</summary>
/// <param name="reason">What is wrong, and what the player can do about it.</param>
internal sealed class StartFailure(string reason, Exception? cause = null) : Exception(reason, cause)
{
    private const string Reassurance = "\n\nYour saved game is safe.";

    public static StartFailure MissingContent =>
        new("The folder \"content\" is missing, which belongs beside the program. Please install the game again." + Reassurance);

    public static StartFailure DamagedContent => new("Files of the game are damaged. Please install it again." + Reassurance);

    public static StartFailure NewerSave =>
        new("Your game was saved by a newer version. Please install the newest version." + Reassurance);

    public static StartFailure LockedData(string folder, Exception cause) =>
        new($"The game can't save anything in its folder:\n{folder}\n\nIs the disk full, or the folder protected?", cause);
}
