using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Tests.Network;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Fortune;

/// <summary>Free tickets and spins come with a day of the server's, whatever the device's clock says.</summary>
public sealed class ConfirmedDayTests
{
    /// <param name="device">The day on the device, counted from the last one that has started.</param>
    /// <param name="server">The same on the server; null when it can't tell.</param>
    /// <param name="started">The day that starts then, if any.</param>
    [Theory]
    [InlineData(0, 1, null)]
    [InlineData(1, 1, 1)]
    [InlineData(1, 0, null)]
    [InlineData(3, 0, null)]
    [InlineData(3, 2, 2)]
    [InlineData(1, null, null)]
    public void ADayStartsOnceTheServerHasReachedItToo(int device, int? server, int? started)
    {
        using var clock = new OddServer();
        using var stage = new PanelStage();
        stage.App.Get<ServerHosts>().UseForAll(clock.Address);
        var last = new DateTime(2030, 5, 16, 21, 0, 0);
        clock.Say(200, server is { } days ? last.AddDays(days).ToString("s", CultureInfo.InvariantCulture) : "<html>");
        FortuneKeys.LastRefresh.Set(last);
        List<DateTime> starts = [];
        var day = new ConfirmedDay(FortuneKeys.LastRefresh, starts.Add);

        day.Check(last.AddDays(device).AddHours(-20));
        stage.App.RunUntilIdle();
        Assert.Equal(started is { } first ? [last.Date.AddDays(first)] : [], starts.Select(start => start.Date));
    }
}
