/*
 * Checks the message numbers of NetMessageId and the paths NetMessagePaths makes of them, so that
 * neither is shared by two messages.
 */
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Network;

public sealed class NetMessagePathsTests
{
    /// <summary>
    /// A lookup allows two names for one number, where a dictionary would throw before the test
    /// could name them. The fields must be int constants, or reading them fails.
    /// </summary>
    private static readonly ILookup<int, string> Names =
        typeof(NetMessageId).GetFields().ToLookup(field => (int)field.GetRawConstantValue()!, field => field.Name);

    [Fact]
    public void NoNumberIsGivenTwice() => Assert.Empty(Names.Where(names => names.Count() > 1).Select(names => string.Join(" = ", names)));

    /// <summary>The server remembers replies by their paths.</summary>
    [Fact]
    public void EveryMessageHasItsOwnPath()
    {
        int[] neverSent = [NetMessageId.GRAFFITICHAMBER_BRUSHNUM_DATA, NetMessageId.COMBOSPOP_BUYTICKET_CONFIG];
        // Gathers the paths that are empty or shared, so that a failure lists the messages by
        // name. The numbers in neverSent are left out.
        var shared =
            from names in Names
            where !neverSent.Contains(names.Key)
            group names.First() by NetMessagePaths.Of(names.Key) into path
            where path.Key == "" || path.Count() > 1
            select $"'{path.Key}': {string.Join(", ", path)}";
        Assert.Empty(shared);
    }
}
