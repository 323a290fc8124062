using System.Globalization;
using System.Text.Json;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>
/// Changes of the cloud save on their way to the server. They stand on the disk until it has them, so neither a lost connection
/// nor a killed game costs one. A file is a batch: the login with which its changes were made, then one change a line.
/// </summary>
/// <remarks>Any thread may add; all else is for one thread alone.</remarks>
internal sealed class SaveQueue : IDisposable
{
    /// <summary>Leaves room for what the server wants around the changes.</summary>
    private const int LargestFile = NetLimits.RequestBytes / 2;

    private readonly Lock gate = new();
    private readonly DirectoryInfo folder;
    private FileStream? open;
    private AccountSession? owner;
    private int number;

    public SaveQueue(string path)
    {
        folder = Directory.CreateDirectory(path);
        _ = int.TryParse(Path.GetFileNameWithoutExtension(Files().LastOrDefault()?.Name), CultureInfo.InvariantCulture, out number);
    }

    /// <summary>False when the server would not take the change.</summary>
    public bool Add(AccountSession session, SaveChange change)
    {
        var line = ToLine(change);
        if (change.Key.Length is 0 or > NetLimits.SaveKeyLength || line.Length > LargestFile) return false;

        lock (gate)
        {
            if (open is null || owner != session || open.Length + line.Length > LargestFile) Begin(session);
            open!.Write(line);
        }

        return true;
    }

    /// <summary>The batches in the order in which they have to arrive; later changes begin a new one.</summary>
    public IEnumerable<SaveBatch> Take() => Close().Select(Read);

    public void Remove(SaveBatch batch) => File.Delete(batch.File);

    public void Clear()
    {
        foreach (var batch in Take()) Remove(batch);
    }

    public void Dispose()
    {
        lock (gate)
        {
            open?.Dispose();
            open = null;
        }
    }

    private static byte[] ToLine<T>(T record) => [.. WireJson.Write(record), (byte)'\n'];

    private static SaveBatch Read(FileInfo file)
    {
        var text = File.ReadAllBytes(file.FullName);
        var changes = new List<SaveChange>();
        AccountSession? session = null;
        for (var start = 0; text.AsSpan(start).IndexOf((byte)'\n') is >= 0 and var length; start += length + 1)
        {
            var line = text.AsSpan(start, length);
            if (session is null) session = TryRead<AccountSession>(line) ?? new AccountSession(0, "");
            else if (TryRead<SaveChange>(line) is { } change) changes.Add(change);
        }

        return new SaveBatch(file.FullName, session ?? new AccountSession(0, ""), changes);
    }

    /// <summary>A power loss may leave corrupt lines.</summary>
    private static T? TryRead<T>(ReadOnlySpan<byte> line) where T : class
    {
        try
        {
            return WireJson.Read<T>(line);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Lists the files while nobody writes: an open one would be removed with changes that nobody has read.</summary>
    private FileInfo[] Close()
    {
        lock (gate)
        {
            Dispose();
            return [.. Files()];
        }
    }

    private void Begin(AccountSession session)
    {
        open?.Dispose();
        var path = Path.Combine(folder.FullName, string.Create(CultureInfo.InvariantCulture, $"{++number:D8}.changes"));
        open = new FileStream(path, FileMode.CreateNew, FileAccess.Write, FileShare.Read, bufferSize: 0);
        owner = session;
        open.Write(ToLine(session));
    }

    private IEnumerable<FileInfo> Files() => folder.EnumerateFiles("*.changes").OrderBy(file => file.Name, StringComparer.Ordinal);
}
