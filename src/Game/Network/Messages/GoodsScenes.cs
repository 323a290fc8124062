namespace Brenvale.Game.Network;

/// <summary>Why a request changes goods: the scenes under which the reports count each kind. 0 is none.</summary>
public sealed record GoodsScenes(int Coins = 0, int Diamonds = 0, int Tips = 0, int Delays = 0)
{
    public int Of(GoodsType goods) => goods switch
    {
        GoodsType.Coin or GoodsType.CoinMul => Coins,
        GoodsType.Diamond => Diamonds,
        GoodsType.Tip => Tips,
        GoodsType.Delay => Delays,
        _ => 0,
    };
}
