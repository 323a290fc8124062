namespace Brenvale.ContentBuilder;

/// <summary>A file that only one process can open at a time. Should that process die, the next one gets it.</summary>
internal static class FileLock
{
    private const int Pause = 100;

    /// <summary>To be disposed of after the work. Null while another process has it.</summary>
    public static IDisposable? TryTake(string file)
    {
        try
        {
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException) when (File.Exists(file))
        {
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Where no file can be written, two builds do the same work, and that is all.
            return Stream.Null;
        }
    }

    /// <summary>Waits until no other process has it.</summary>
    public static IDisposable Take(string file)
    {
        IDisposable? taken;
        while ((taken = TryTake(file)) is null) Thread.Sleep(Pause);
        return taken;
    }
}
