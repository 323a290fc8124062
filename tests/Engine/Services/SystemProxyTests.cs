/*
 * Checks that SystemProxy gives null, a direct connection, for loopback addresses and the default
 * proxy's address otherwise. HttpClient.DefaultProxy is static and shared by the process, so the
 * earlier one is put back after each test.
 */
using System.Net;

namespace Brenvale.Engine.Tests.Services;

public sealed class SystemProxyTests : IDisposable
{
    private readonly IWebProxy before = HttpClient.DefaultProxy;

    public void Dispose() => HttpClient.DefaultProxy = before;

    [Theory]
    [InlineData("http://127.0.0.1:5080/a", null)]
    [InlineData("http://localhost/", null)]
    [InlineData("https://play.example/", "http://proxy.example:8080/")]
    public void ServersOnThisMachineAreReachedDirectly(string address, string? proxy)
    {
        HttpClient.DefaultProxy = new WebProxy("http://proxy.example:8080");
        Assert.Equal(proxy, new SystemProxy().GetProxy(new Uri(address))?.AbsoluteUri);
    }
}
