using System.Globalization;

namespace Brenvale.Engine;

/// <summary>
/// Small values that stay on this device. Reading and writing happen in memory; changes reach the disk together, a moment
/// later, whole or not at all.
/// </summary>
public sealed class Settings : AppPart
{
    private const float SecondsBetweenWrites = 0.5f;
    private readonly Dictionary<string, string> values = [];
    private readonly Dictionary<string, string?> changes = [];
    private SettingsFile file = null!;
    private float unsavedFor;

    /// <summary>Ends when the disk has what was saved so far.</summary>
    public Task LastWrite { get; private set; } = Task.CompletedTask;

    public string GetText(string key, string fallback = "") => values.GetValueOrDefault(key, fallback);

    public int GetInt(string key, int fallback = 0) =>
        values.TryGetValue(key, out var text)
            && int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : fallback;

    public bool Has(string key) => values.ContainsKey(key);

    public void Set(string key, string value)
    {
        if (values.TryGetValue(key, out var known) && known == value) return;
        values[key] = value;
        changes[key] = value;
    }

    public void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public void Set(string key, float value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public void Delete(string key)
    {
        if (values.Remove(key)) changes[key] = null;
    }

    /// <summary>Writes what changed now, without waiting for the disk.</summary>
    public void Save() => Write(isSynced: true);

    /// <summary>Waits until the system has the changes, which is quick. They then survive a kill, though not a power cut.</summary>
    public void SaveAgainstKill()
    {
        Write(isSynced: false);
        LastWrite.Wait();
    }

    /// <summary>Writes what changed and waits for the disk. It can cost a frame, so it is for rare moments such as a purchase.</summary>
    public void SaveAndWait()
    {
        Save();
        LastWrite.Wait();
    }

    protected override void OnStart()
    {
        file = new SettingsFile(App.Files.Data, App.Log);
        foreach (var (key, value) in file.Read()) values[key] = value;
        App.Each(FramePhase.End, SaveSometimes);
    }

    protected override void OnStop()
    {
        Save();
        file.Dispose();
    }

    private void Write(bool isSynced)
    {
        if (changes.Count == 0) return;
        LastWrite = file.Write(new Dictionary<string, string?>(changes), isSynced);
        changes.Clear();
        unsavedFor = 0;
    }

    private void SaveSometimes()
    {
        if (changes.Count == 0) return;
        unsavedFor += App.Clock.UnscaledFrameTime;
        if (unsavedFor >= SecondsBetweenWrites) Save();
    }
}
