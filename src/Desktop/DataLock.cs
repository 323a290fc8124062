using Brenvale.Engine;

namespace Brenvale.Desktop;

/// <summary>Keeps the data folder for one running game: two would lose each other's changes.</summary>
public sealed class DataLock : AppPart
{
    private FileStream? file;

    /// <summary>False when another game uses the folder.</summary>
    public bool IsHeld => file is not null;

    protected override void OnStart()
    {
        var path = Path.Combine(App.Files.Data, "in-use");
        try
        {
            // Whoever made a folder of that name can have it under another one.
            if (Directory.Exists(path)) Directory.Move(path, $"{path}-{Guid.NewGuid():N}");

            file = Open(path);
        }
        catch (IOException problem)
        {
            App.Log.Warning(problem.Message);
        }
    }

    protected override void OnStop() => file?.Dispose();

    /// <summary>Waits a little: a game whose window was just closed still saves.</summary>
    private static FileStream Open(string path)
    {
        for (var triesLeft = 25; ; triesLeft--)
        {
            try
            {
                // The system releases the lock even when the game is killed.
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (triesLeft > 0)
            {
                Thread.Sleep(100);
            }
        }
    }
}
