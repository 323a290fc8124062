/*
 * Checks which addresses the game uses: the overseas and domestic hosts, the rule for --server,
 * the proxy, requests that fail and the pages to open. xUnit builds the class anew for each test,
 * so each has an App of its own, which Dispose closes. The hosts are set on services of that app
 * but read back through the static HttpUrlConfig, so the app has to exist before an address is
 * read.
 */
using System.Reflection;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Network;

public sealed class AddressTests : IDisposable
{
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder });

    public void Dispose() => app.Dispose();

    [Fact]
    public void TheEditionDecidesWhichServersAreAsked()
    {
        var hosts = app.Get<ServerHosts>();
        hosts.OverseasApi = new Uri("https://a.example");
        hosts.OverseasFiles = new Uri("https://b.example");
        hosts.DomesticApi = new Uri("https://c.example:8443/");
        hosts.DomesticFiles = new Uri("https://d.example");
        Assert.False(app.Get<Device>().HasLocalHosts);

        Assert.Equal(("https://a.example/timezone", "https://b.example/downloadFile/Brenvale/"),
            (HttpUrlConfig.TimeURL, HttpUrlConfig.GetBaseURI()));
        // Nothing but the channel changes here. The addresses follow at once, so they are worked
        // out when read and not kept from the first time.
        KitSettings.Channel = "cnArm";
        Assert.Equal(("https://c.example:8443/timezone", "https://d.example/downloadFile/Brenvale/"),
            (HttpUrlConfig.TimeURL, HttpUrlConfig.GetBaseURI()));
    }

    [Theory]
    [InlineData("http://127.0.0.1:5080", true)]
    [InlineData("http://[::1]:5080", true)]
    [InlineData("https://play.example", true)]
    [InlineData("http://play.example", false)]
    [InlineData("ftp://127.0.0.1", false)]
    public void OnlyThisMachineIsSpokenToInTheClear(string address, bool isAllowed) =>
        Assert.Equal(isAllowed ? null : "Cannot understand --server.", DesktopOptions.Read(["--server", address]).Error);

    [Fact]
    public void NoProxyStandsBeforeThisMachine()
    {
        var usual = HttpClient.DefaultProxy;
        // The proxy points to a port where no answer is expected, so "here" can only come back if
        // the request goes round it. DefaultProxy belongs to the whole process; it is put back
        // before the assertion, so that a wrong text does not leave it changed for other tests.
        HttpClient.DefaultProxy = new System.Net.WebProxy("http://127.0.0.1:9");
        using var server = new OddServer();
        server.Say(200, "here");
        using var request = WebRequest.Get(server.Address.AbsoluteUri).Send();
        app.RunUntil(() => request.IsDone);
        HttpClient.DefaultProxy = usual;
        Assert.Equal("here", request.Text);
    }

    [Fact]
    public void ARequestThatNobodyAnswersEndsWithAnErrorMessage()
    {
        using var silent = new OddServer();
        // Three ways to fail: a server that was given no reply and runs into the 50 ms, a port
        // that nobody serves, and text that is no address. An empty result would mean success.
        foreach (var address in new[] { silent.Address.AbsoluteUri, "http://127.0.0.1:1", "no address" })
            Assert.NotEqual("", HttpRequestHelper.HttpGetRequest(address, TimeSpan.FromMilliseconds(50)));
    }

    [Fact]
    public async Task EveryPageThatTheGameOpensIsThere()
    {
        app.Get<LocalServer>().Start();
        // The cast meets the value of each public static property before the filter does, so one
        // that is not a string would stop the test. Empty addresses stay in the list, so that a
        // page without an address is not passed over.
        var pages = typeof(HttpUrlConfig).GetProperties(BindingFlags.Public | BindingFlags.Static)
            .Select(property => (property.Name, Address: (string)property.GetValue(null)!))
            .Where(page => page.Address.EndsWith(".html", StringComparison.Ordinal) || page.Address == "")
            .ToList();
        // Without this, a filter that finds nothing would let the loop below pass with nothing
        // checked.
        Assert.True(pages.Count > 30);
        foreach (var (name, address) in pages.DistinctBy(page => page.Address))
        {
            using var answer = await app.Get<Web>().Client.GetAsync(address);
            Assert.True(answer.IsSuccessStatusCode && answer.Content.Headers.ContentType?.MediaType == "text/html", $"{name} {address}");
        }
    }
}
