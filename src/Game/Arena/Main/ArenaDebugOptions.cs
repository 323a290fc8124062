using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Arena;

/// <summary>Shows what the arena's main screen has no button for.</summary>
public sealed class ArenaDebugOptions : IDebugOptions
{
    public void ShowCollectionBonus() => UIManager.Instance.ShowUI(GameState.ArenaCollectionBufPanel, UIGroup.SECOND);
}
