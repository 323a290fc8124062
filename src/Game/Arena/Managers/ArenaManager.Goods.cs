namespace Brenvale.Game.Arena;

/// <summary>The goods that the arena counts by itself.</summary>
public sealed partial class ArenaManager : IGoodsKeeper
{
    void IGoodsKeeper.Grant(GoodsType type, int count)
    {
        if (type == GoodsType.BattleAreaToken) ChangeCurrentTokens(count);
        else if (ArenaFrames.Of(type) is { } frame) ArenaFrames.Wear(frame);
    }
}
