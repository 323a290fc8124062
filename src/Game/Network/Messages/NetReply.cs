using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>The outcome of a message to the game server.</summary>
public class NetReply
{
    /// <summary>The <see cref="Code"/> when the server told none.</summary>
    public const int NoCode = int.MinValue;

    public NetFailure Failure { get; init; }

    /// <summary>The server's <see cref="NetWorkErrorCode"/>.</summary>
    public int Code { get; init; } = NoCode;

    /// <summary>The server's message, or the description of the failure.</summary>
    public string Message { get; init; } = "";

    /// <summary>The player's new counts of goods, which are in force before the callback runs.</summary>
    internal List<CBagItem> Totals { get; init; } = [];

    public virtual bool IsOk => Failure == NetFailure.None;

    public bool IsRefused => Failure == NetFailure.Refused;

    /// <summary>The outcome as features tell it to their listeners.</summary>
    public RemoteCallBackState State => IsOk ? RemoteCallBackState.SUCCESS : RemoteCallBackState.FAILED;

    internal Action? Resend { get; init; }

    /// <summary>Sends the same request with the same uuid; the same callback gets the outcome.</summary>
    public void SendAgain() => Resend?.Invoke();
}
