namespace Brenvale.Game.Player;

/// <summary>One amount to add.</summary>
public sealed class GoodsChangeData
{
    public GoodsType Type;
    public int ChangeNum;

    /// <summary>Where the goods come from, for analytics.</summary>
    public int Scene;

    /// <summary>Where the goods come from, for the server.</summary>
    public GoodsProductSynScene SynScene = GoodsProductSynScene.NONE;
}
