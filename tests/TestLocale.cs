using System.Globalization;
using System.Runtime.CompilerServices;

namespace Brenvale.Tests;

/// <summary>
/// Gives the tests, and the processes that they start, the same language and time zone on every machine. The zone is far from universal
/// time, so that a day of the wrong one is noticed; <c>TestZone=Asia/Tokyo ./test</c> runs them in another.
/// </summary>
internal static class TestLocale
{
    [ModuleInitializer]
    internal static void Apply()
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        Environment.SetEnvironmentVariable("LC_ALL", "C");

        // Windows ignores this variable and keeps its own zone.
        Environment.SetEnvironmentVariable("TZ", Environment.GetEnvironmentVariable("TestZone") ?? "America/Los_Angeles");
        TimeZoneInfo.ClearCachedData();
    }
}
