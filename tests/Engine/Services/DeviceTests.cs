namespace Brenvale.Engine.Tests.Services;

public sealed class DeviceTests
{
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
        Assert.Equal(isOpened ? [new Uri(address)] : [], ((HeadlessDesktop)device.Desktop).Opened);
    }
}
