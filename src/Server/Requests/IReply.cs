using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What a handler answers.</summary>
internal interface IReply
{
    /// <summary>The result; any code but 0 rolls back the handler's changes.</summary>
    int Code { get; }

    /// <summary>Whether it tells the game more than its code.</summary>
    bool HasData { get; }

    /// <summary>The reply as it is sent.</summary>
    /// <param name="sideTotals">See <see cref="GoodsLedger.SideTotals"/>.</param>
    byte[] ToJson(List<CBagItem>? sideTotals = null);
}
