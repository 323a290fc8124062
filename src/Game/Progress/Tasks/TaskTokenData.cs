using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>An item that weekly tokens buy.</summary>
public sealed record TaskTokenData(int Id, GoodsType ExchangeItemGoodsId, int ExchangeNum, GoodsType ExchangeNeedGoodsId)
{
    public TokenExchangeStatus ExchangeStatus { get; set; }
}
