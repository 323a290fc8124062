using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What a handler answers.</summary>
internal interface IReply
{
    /// <summary>The result; any code but 0 rolls back the handler's changes.</summary>
    int Code { get; }

    /// <summary>What it tells the game besides its code, or null.</summary>
    object? Record { get; }

    /// <summary>The reply as it is sent.</summary>
    /// <param name="sideTotals">See <see cref="GoodsLedger.SideTotals"/>.</param>
    byte[] ToJson(List<CBagItem>? sideTotals = null);
}
