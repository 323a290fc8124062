using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>
/// A feature's share of the state that is exchanged after every login; <see cref="LoginShares"/> finds the class by itself.
/// </summary>
public interface ILoginShare
{
    /// <summary>Adds what the device knows.</summary>
    void Send(GoodsSynSendInitSubData request)
    {
    }

    /// <summary>Takes over what the server says.</summary>
    void Receive(GoodsSynInitSubData state);
}
