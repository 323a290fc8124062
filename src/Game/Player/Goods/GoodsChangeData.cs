namespace Brenvale.Game.Player;

/// <summary>One amount to add.</summary>
public sealed class GoodsChangeData
{
    public GoodsType type;
    public int changeNum;

    /// <summary>Where the goods come from, for analytics.</summary>
    public int scene;

    /// <summary>Where the goods come from, for the server.</summary>
    public GoodsProuductSynScene synScene = GoodsProuductSynScene.NONE;
}
