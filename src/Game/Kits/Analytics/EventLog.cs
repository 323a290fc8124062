using System.Globalization;
using System.Text;
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>
/// Analytics and attribution events go into this local file, which the player can read, and nowhere else. Nothing is written
/// before the player has agreed.
/// </summary>
public sealed class EventLog : AppPart
{
    private const string Name = "events.log";
    private const float SecondsBetweenWrites = 1;
    private const long LongestFile = 4 * 1024 * 1024;
    private readonly StringBuilder lines = new();
    private BackgroundWork background = null!;
    private Task lastWrite = Task.CompletedTask;
    private float waited;

    /// <summary>The player has agreed, in this run of the game.</summary>
    public bool IsOpen { get; private set; }

    private string File => Path.Combine(App.Files.Data, Name);

    public void Open() => IsOpen = true;

    /// <param name="kind">What the line is: an event, a property of the player...</param>
    /// <param name="text">Its name and values.</param>
    public void Write(string kind, string text)
    {
        if (!IsOpen) return;
        var time = App.Clock.Now.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
        lines.Append(time).Append("  ").Append(kind.PadRight(12)).Append(text.ReplaceLineEndings(" ")).Append('\n');
    }

    protected override void OnStart()
    {
        background = App.Get<BackgroundWork>();
        App.Each(FramePhase.End, SaveSometimes);
    }

    protected override void OnStop()
    {
        Save();
        lastWrite.GetAwaiter().GetResult();
    }

    private void SaveSometimes()
    {
        waited += App.Clock.UnscaledFrameTime;
        if (waited < SecondsBetweenWrites) return;
        waited = 0;
        Save();
    }

    private void Save()
    {
        if (lines.Length == 0) return;
        var text = lines.ToString();
        lines.Clear();

        // A slow disk must not hold up the frame.
        lastWrite = background.Count(lastWrite.ContinueWith(_ => Append(text), TaskScheduler.Default));
    }

    private void Append(string text)
    {
        try
        {
            if (new FileInfo(File) is { Exists: true, Length: > LongestFile } full) full.MoveTo(File + ".old", overwrite: true);
            System.IO.File.AppendAllText(File, text);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            App.Log.Warning("The event log can't be written: " + failure.Message);
        }
    }
}
