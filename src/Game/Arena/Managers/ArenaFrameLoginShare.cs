using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>Unlocks frames that the player has won, but the game ended before it could take them.</summary>
public sealed class ArenaFrameLoginShare : ILoginShare
{
    public void Receive(GoodsSynInitSubData state)
    {
        foreach (var goods in state.initResourceBodyList.Where(goods => goods.values > 0))
        {
            if (ArenaFrames.Of((GoodsType)goods.type) is { } frame) PlayerHeadManager.Instance.UnlockAvatarFrame($"{frame}");
        }
    }
}
