using Brenvale.Engine;

namespace Brenvale.Game.Network;

/// <summary>Lets days pass from the debug console, until the game ends.</summary>
public sealed class TimeDebugOptions : IDebugOptions
{
    private const int MostDays = 3650;

    public int DaysAhead
    {
        get => (App.Current.Clock.DeviceOffset + App.Current.Clock.Offset).Days;
        set => TimeManager.Skip(TimeSpan.FromDays(Math.Clamp(value, -MostDays, MostDays) - DaysAhead));
    }

    public void NextDay() => DaysAhead++;

    public void NextHour() => TimeManager.Skip(TimeSpan.FromHours(1));
}
