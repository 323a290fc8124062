using System.Globalization;
using System.Text;
using System.Text.Json;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>
/// Changes of the cloud save on their way to the server. They stay on the disk until it has them, so neither a lost connection
/// nor a killed game costs one. A file is a batch of one login. Every line holds the changes that belong together, each with that login,
/// so a damaged one costs no other. The number of waiting lines stands in a file of its own, which shows when some are missing.
/// </summary>
/// <remarks>Any thread may add; all else is for one thread alone.</remarks>
internal sealed class SaveQueue : IDisposable
{
    /// <summary>Leaves room for what the server wants around the changes.</summary>
    private const int LargestFile = NetLimits.RequestBytes / 2;

    private const byte EndOfChange = (byte)'\t', EndOfLine = (byte)'\n';

    private readonly Lock gate = new();
    private readonly DirectoryInfo folder;
    private readonly Action<string> warn;
    private readonly MemoryStream unwritten = new();
    private readonly CountFile waiting;
    private AccountSession? unwrittenOwner;
    private FileStream? open;
    private AccountSession? owner;
    private int number;

    public SaveQueue(string path, Action<string> warn)
    {
        this.warn = warn;
        folder = Directory.CreateDirectory(path);
        if (Files().LastOrDefault() is { } last) DropUnfinishedLine(last);
        _ = int.TryParse(Path.GetFileNameWithoutExtension(Files().LastOrDefault()?.Name), CultureInfo.InvariantCulture, out number);
        waiting = new CountFile(Path.Combine(folder.FullName, "waiting"));
        var lost = waiting.Value - Files().Sum(CountLines);
        HasLost = lost > 0;
        if (HasLost) warn($"{lost} changes of the cloud save were lost before the server had them.");
        waiting.Value -= lost;
    }

    /// <summary>Whether this run has found that changes are missing or damaged.</summary>
    public bool HasLost { get; private set; }

    /// <summary>While this is set, changes wait in memory for <see cref="Flush"/>.</summary>
    public bool IsHolding { get; set; }

    /// <summary>Works out ahead how a change is written, which takes some milliseconds for the first one. May run on any thread.</summary>
    public static void PrepareLines() => Write(new Entry(new AccountSession(0, ""), new SaveChange("")));

    /// <summary>False when the server would not take the change.</summary>
    public bool Add(AccountSession session, SaveChange change)
    {
        var entry = Write(new Entry(session, change));
        if (change.Key.Length is 0 or > NetLimits.SaveKeyLength || entry.Length > LargestFile) return false;

        lock (gate)
        {
            if (unwrittenOwner != session || unwritten.Length + entry.Length > LargestFile) Flush();
            unwrittenOwner = session;
            unwritten.Write(entry);
            if (!IsHolding) Flush();
        }

        return true;
    }

    /// <summary>
    /// Writes the held changes as one line, so that a kill leaves all of them or none. What can't be written goes along with the next
    /// change.
    /// </summary>
    public void Flush()
    {
        lock (gate)
        {
            var line = unwritten.ToArray();
            if (line.Length == 0) return;
            if (open is null || owner != unwrittenOwner || open.Length + line.Length > LargestFile) Begin(unwrittenOwner!);
            line[^1] = EndOfLine;
            Append(open!, line);
            unwritten.SetLength(0);
            waiting.Value++;
        }
    }

    /// <summary>The batches in the order in which they have to arrive; later changes begin a new one.</summary>
    public IEnumerable<SaveBatch> Take() => Close().Select(Read);

    public void Remove(SaveBatch batch)
    {
        // Counted first: a kill in between leaves more than is expected, never less.
        lock (gate) waiting.Value -= CountLines(new FileInfo(batch.File));
        File.Delete(batch.File);
    }

    public void Clear()
    {
        foreach (var batch in Take()) Remove(batch);
    }

    public void Dispose()
    {
        lock (gate)
        {
            open?.Dispose();
            waiting.Dispose();
        }
    }

    private static int CountLines(FileInfo file) => File.ReadLines(file.FullName).Count();

    private static byte[] Write(Entry entry) => [.. WireJson.Write(entry), EndOfChange];

    /// <summary>Leaves nothing of a line for which the disk had too little space: the next one would be damaged by it.</summary>
    private static void Append(FileStream file, byte[] line)
    {
        var length = file.Length;
        try
        {
            file.Write(line);
        }
        catch (IOException)
        {
            file.SetLength(length);
            throw;
        }
    }

    /// <summary>A kill can cut a write short. What it was to save had not been shown yet, so nothing is lost.</summary>
    private static void DropUnfinishedLine(FileInfo file)
    {
        var length = Array.LastIndexOf(File.ReadAllBytes(file.FullName), EndOfLine) + 1;
        if (length == 0)
        {
            file.Delete();
            return;
        }

        using var stream = file.OpenWrite();
        stream.SetLength(length);
    }

    private SaveBatch Read(FileInfo file)
    {
        var changes = File.ReadLines(file.FullName).SelectMany(line => line.Split((char)EndOfChange)).Select(TryRead).ToList();
        var entries = changes.OfType<Entry>().ToList();
        HasLost |= entries.Count < changes.Count;
        if (entries.Count < changes.Count) warn($"{changes.Count - entries.Count} damaged changes of {file.Name} can't be saved.");

        // A damaged login may still be readable; most lines have the right one.
        var session = entries.CountBy(entry => entry.Session).OrderByDescending(login => login.Value).FirstOrDefault().Key;
        return new SaveBatch(file.FullName, session ?? new AccountSession(0, ""), [.. entries.Select(entry => entry.Change)]);
    }

    /// <summary>A computer that lost its power may leave garbled lines.</summary>
    private static Entry? TryRead(string change)
    {
        try
        {
            return WireJson.Read<Entry>(Encoding.UTF8.GetBytes(change));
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
            open?.Dispose();
            open = null;
            return [.. Files()];
        }
    }

    private void Begin(AccountSession session)
    {
        open?.Dispose();
        open = null;
        var path = Path.Combine(folder.FullName, string.Create(CultureInfo.InvariantCulture, $"{++number:D8}.changes"));
        open = new FileStream(path, FileMode.CreateNew, FileAccess.Write, FileShare.Read, bufferSize: 0);
        owner = session;
    }

    private IEnumerable<FileInfo> Files() => folder.EnumerateFiles("*.changes").OrderBy(file => file.Name, StringComparer.Ordinal);

    private sealed record Entry(AccountSession Session, SaveChange Change);
}
