using System.Globalization;

namespace Brenvale.Engine;

/// <summary>Remembers which times the data folder has seen, so that a device's clock that is wrong costs the player nothing.</summary>
public sealed class ClockMemory : AppPart
{
    private const string Key = "ClockSeen";
    private static readonly TimeSpan writeInterval = TimeSpan.FromMinutes(1);
    private SteadyTime time = null!;
    private (DateTimeOffset First, DateTimeOffset Latest, TimeSpan Lead) written;

    /// <summary>Tells of an earlier time, such as the first start of a game that did not have this memory yet.</summary>
    public void Saw(DateTimeOffset earlier) => time.Saw(earlier);

    protected override void OnStart()
    {
        time = Read() ?? new(App.Clock.DeviceTime, App.Clock.DeviceTime, TimeSpan.Zero);
        App.Clock.Correction = time;
        Write();
        App.Each(FramePhase.End, WriteSometimes);
    }

    protected override void OnStop() => Write();

    private SteadyTime? Read()
    {
        var numbers = App.Get<Settings>().GetText(Key).Split(' ')
            .Select(text => long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : -1).ToList();
        return numbers is [> 0 and var first, > 0 and var latest, >= 0 and var lead]
            ? new(new(first, TimeSpan.Zero), new(latest, TimeSpan.Zero), new(lead))
            : null;
    }

    private void WriteSometimes()
    {
        var (_, latest, lead) = time.State;
        if ((latest - written.Latest).Duration() + (lead - written.Lead).Duration() >= writeInterval) Write();
    }

    private void Write()
    {
        written = time.State;
        App.Get<Settings>().Set(Key, string.Create(
            CultureInfo.InvariantCulture, $"{written.First.UtcTicks} {written.Latest.UtcTicks} {written.Lead.Ticks}"));
    }
}
