/*
 * Checks what the server offers beside the game messages: the time, file downloads and the check
 * of names, and that it does not start openly without a certificate. Apart from the last test,
 * which starts no server of its own kind successfully, requests go over plain HTTP to the server
 * of the base class.
 */
using System.Net;
using System.Net.Http.Headers;
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class SideServiceTests : ServerTest
{
    [Fact]
    public async Task TheTimeIsToldInUtc() =>
        Assert.Equal("2030-05-17 10:30:00", await Http.GetStringAsync(new Uri(Server.Address, "timezone")));

    [Fact]
    public async Task DownloadsComeWholeOrInParts()
    {
        Write("downloads/Brenvale/Android/Version_3/levelwindmill", "0123456789");
        var bundle = new Uri(Server.Address, "downloadFile/Brenvale/Android/Version_3/levelwindmill");
        Assert.Equal("0123456789", await Http.GetStringAsync(bundle));

        // A range from byte 4 without an end asks for the rest, as a broken download does when it
        // resumes: 6 of the 10 bytes.
        using var request = new HttpRequestMessage(HttpMethod.Get, bundle) { Headers = { Range = new RangeHeaderValue(4, null) } };
        using var rest = await Http.SendAsync(request);
        Assert.Equal(HttpStatusCode.PartialContent, rest.StatusCode);
        Assert.Equal("456789", await rest.Content.ReadAsStringAsync());
    }

    [Theory]
    [InlineData("downloadFile/Config/HardChannel/CloudConfigVersion")]
    [InlineData("downloadFile/..%2fdata%2fserver.db")]
    [InlineData("downloadFile/%2e%2e/data/server.db")]
    [InlineData("downloadFile//etc/hosts")]
    [InlineData("data/server.db")]
    public async Task WhatIsNoDownloadIsNotFound(string path)
    {
        // Creates the Config folder, so the first case fails for its missing file and not for a
        // missing folder.
        Write("downloads/Config/other", "");
        using var response = await Http.GetAsync(new Uri(Server.Address, path));
        Assert.Equal(HttpStatusCode.NotFound, response.StatusCode);
    }

    [Theory]
    [InlineData("Ada L", 0)]
    [InlineData("林小姐", 0)]
    [InlineData("", NetWorkErrorCode.CHECK_ERROR)]
    [InlineData(" ", NetWorkErrorCode.CHECK_ERROR)]
    [InlineData("line\nbreak", NetWorkErrorCode.CHECK_ERROR)]
    [InlineData("The ADMIN", NetWorkErrorCode.CHECK_ERROR)]
    public async Task NamesAreChecked(string name, int code)
    {
        var player = await LogIn();
        // The name travels in a header, so it is escaped; a line break or Chinese characters could
        // not be sent there as they are. The refusal of "The ADMIN" shows that case and
        // surrounding words do not matter.
        var reply = await Post<object>(
            "gamedata/checktext", null, (NetHeaders.UserId, $"{player.Login.UserId}"), (NetHeaders.Token, player.Login.Token),
                ("txt", Uri.EscapeDataString(name)));
        Assert.Equal(code, reply.code);
    }

    [Fact]
    public void OtherMachinesAreServedOnlyWithACertificate() => Assert.Throws<ArgumentException>(
        () => GameServer.Start(new GameServerOptions { DataFolder = Folder, Host = IPAddress.Any }));
}
