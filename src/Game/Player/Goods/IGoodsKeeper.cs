namespace Brenvale.Game.Player;

/// <summary>A feature with goods that it counts by itself, since the server does not.</summary>
internal interface IGoodsKeeper
{
    /// <summary>Does nothing with goods that are not its own.</summary>
    void Grant(GoodsType type, int count);
}
