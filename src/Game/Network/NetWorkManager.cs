/*
 * Gives the message passed to Send straight back to the pool, so a caller must not keep or change
 * it afterwards.
 */
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Network;

/// <summary>Sends messages to the game server.</summary>
[Pending("network")]
public sealed class NetWorkManager
{
    private static readonly AppLocal<NetWorkManager> instance = new(() => new());

    public static NetWorkManager Instance => instance.Value;

    public void Send(NetMessageData messageData) => ObjectPool<NetMessageData>.Instance.Release(messageData);
}
