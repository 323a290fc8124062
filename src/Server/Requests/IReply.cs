namespace Brenvale.Server;

/// <summary>What a handler answers.</summary>
internal interface IReply
{
    /// <summary>The result; everything but 0 undoes what the handler did.</summary>
    int Code { get; }

    /// <summary>The reply as it is sent.</summary>
    byte[] ToJson();
}
