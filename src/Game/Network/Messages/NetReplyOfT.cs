using System.Diagnostics.CodeAnalysis;

namespace Brenvale.Game.Network;

/// <summary>The outcome of a message whose reply carries data.</summary>
public sealed class NetReply<TData> : NetReply
{
    /// <summary>There on success; a refusal has it only if the server sent data of this type.</summary>
    public TData? Data { get; init; }

    [MemberNotNullWhen(true, nameof(Data))]
    public override bool IsOk => base.IsOk;
}
