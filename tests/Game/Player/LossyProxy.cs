using System.Net;
using System.Text;
using Brenvale.Engine;
using Brenvale.Game.Tests.Network;

namespace Brenvale.Game.Tests.Player;

/// <summary>Spoils the next replies of one path after the server has booked them.</summary>
internal sealed class LossyProxy : ServerProxy
{
    private readonly string path;
    private readonly (HttpStatusCode Status, byte[] Reply) spoiled;
    private int toSpoil;

    /// <param name="status">With status 200 the game gets a page that it can't read.</param>
    /// <param name="body">What it gets instead of that page: a made-up reply.</param>
    public LossyProxy(App app, string path, int count = 1, HttpStatusCode status = HttpStatusCode.BadGateway, string body = "<html>")
        : base(app)
    {
        this.path = path;
        toSpoil = count;
        spoiled = (status, Encoding.UTF8.GetBytes(body));
        IsBetween = true;
    }

    protected override async Task<(HttpStatusCode Status, byte[] Reply)> Answer(HttpListenerRequest request)
    {
        var reply = await Forward(request);
        return request.RawUrl!.Contains(path) && toSpoil-- > 0 ? spoiled : reply;
    }
}
