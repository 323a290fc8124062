using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A reply that is only a result code.</summary>
internal readonly record struct Reply(int Code, string Message = "") : IReply
{
    public object? Record => null;

    public static implicit operator Reply(int code) => new(code);

    public byte[] ToJson(List<CBagItem>? sideTotals = null) => new Reply<object>(Code, null, Message).ToJson(sideTotals);
}

/// <summary>A reply with data. A handler returns the data itself, or just a code to refuse.</summary>
internal readonly record struct Reply<T>(int Code, T? Data, string Message = "") : IReply
{
    public object? Record => Data;

    public static implicit operator Reply<T>(T data) => new(NetWorkErrorCode.OK, data);

    public static implicit operator Reply<T>(int code) => new(code, default);

    public byte[] ToJson(List<CBagItem>? sideTotals = null) =>
        WireJson.Write(new MessageDataTemplate<T> { code = Code, data = Data, message = Message, sideTotals = sideTotals });
}
