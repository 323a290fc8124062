using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Hides a button while the game has no template for the panel that it opens.</summary>
public sealed class ShownWithPanel : Component
{
    public GameState State;

    protected override void OnStart()
    {
        if (!PanelTable.HasTemplate(State)) Owner.SetActive(false);
    }
}
