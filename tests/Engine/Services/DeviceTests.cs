/*
 * Checks the device's stored id, its online state and the opening of addresses. The id tests
 * prepare files in a temporary folder and then start an app on it, since the id is read from
 * there. Each app is disposed before its folder is changed or deleted. The other tests use an app
 * without a given folder and need no cleaning up.
 */
namespace Brenvale.Engine.Tests.Services;

public sealed class DeviceTests
{
    /// <summary>Early installations wrote it without a checksum, and their account must stay open.</summary>
    [Theory]
    [InlineData("0123456789abcdef0123456789abcdef", true)]
    [InlineData("0123456789abcdef0123456789ABCDEF", false)]
    [InlineData("0123456789abcdef0123456789abcde", false)]
    public void AnEarlyDeviceIdIsKept(string id, bool isKept)
    {
        var folder = Directory.CreateTempSubdirectory("device-").FullName;
        File.WriteAllText(Path.Combine(folder, "device-id"), id);
        // The second start shows that the outcome lasts: a kept id is not replaced later, and a
        // refused one does not return.
        for (var start = 0; start < 2; start++)
        {
            using var app = new App(new AppOptions { DataFolder = folder });
            Assert.Equal(isKept, app.Get<Device>().Id == id);
        }

        Directory.Delete(folder, true);
    }

    /// <summary>The file and the settings each have a copy.</summary>
    [Theory]
    [InlineData(true, "restored")]
    [InlineData(false, "a new one")]
    public void ADamagedDeviceIdIsRestoredFromItsOtherCopy(bool hasSettings, string told)
    {
        var folder = Directory.CreateTempSubdirectory("device-").FullName;
        string id;
        using (var app = new App(new AppOptions { DataFolder = folder })) id = app.Get<Device>().Id;
        var file = Path.Combine(folder, "device-id");
        // The last character becomes an x, which is no hexadecimal digit, so the text cannot pass
        // for an early id without a checksum.
        File.WriteAllText(file, id[..^1] + "x");
        // Without the settings files the second copy is gone too, so a new id has to be made.
        if (!hasSettings) foreach (var settings in Directory.GetFiles(folder, "settings*")) File.Delete(settings);

        using (var app = new App(new AppOptions { DataFolder = folder }))
        {
            Assert.Equal(hasSettings, app.Get<Device>().Id == id);
            Assert.Contains(told, Assert.Single(app.Log.Lines).Text);
        }

        // The damaged text is set aside unchanged, whether or not the id could be restored.
        Assert.Equal(id[..^1] + "x", File.ReadAllText(file + ".damaged"));
        Directory.Delete(folder, true);
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(false, true, false)]
    public void AGameThatIsCutOffIsOfflineEvenWithItsOwnHosts(bool isCutOff, bool hasLocalHosts, bool isOffline)
    {
        using var app = new App(new AppOptions());
        // Local hosts count as online only while the device is not cut off.
        var device = app.Get<Device>();
        (device.IsCutOff, device.HasLocalHosts) = (isCutOff, hasLocalHosts);
        Assert.Equal(isOffline, !device.IsOnline);
    }

    /// <summary>Addresses come from servers and texts; anything but a page could start a program.</summary>
    [Theory]
    [InlineData("https://brenvale.example/terms?id=1", true)]
    [InlineData("http://brenvale.example", true)]
    [InlineData("file:///etc/hosts", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("mailto:help@brenvale.example", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("notepad", false)]
    [InlineData("", false)]
    public void OnlyWebPagesAreOpened(string address, bool isOpened)
    {
        using var app = new App(new AppOptions());
        var device = app.Get<Device>();
        Assert.Equal(isOpened, device.Open(address));
        // The headless desktop records what it was asked to open, so a refusal must leave the list
        // empty as well as return false. The Uri is built just for accepted rows, since text such
        // as "notepad" would make its constructor throw.
        Assert.Equal(isOpened ? [new Uri(address)] : [], ((HeadlessDesktop)device.Desktop).Opened);
    }
}
