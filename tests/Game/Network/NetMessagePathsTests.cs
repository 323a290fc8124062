using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Network;

public sealed class NetMessagePathsTests
{
    [Fact]
    public void EveryMessageThatIsSentHasItsOwnPath()
    {
        var ids = typeof(NetMessageId).GetFields().Select(field => (int)field.GetRawConstantValue()!).ToArray();
        Assert.Equal(Enumerable.Range(1000, 254).Except([1077]).Concat([2001, 2002, 2003]), ids.Order());
        Assert.Equal([NetMessageId.GRAFFITICHAMBER_BRUSHNUM_DATA, NetMessageId.COMBOSPOP_BUYTICKET_CONFIG],
            ids.Where(id => NetMessagePaths.Of(id) == ""));
        Assert.Equal(NetMessagePaths.All.Count, NetMessagePaths.All.Values.Distinct().Count());
    }
}
