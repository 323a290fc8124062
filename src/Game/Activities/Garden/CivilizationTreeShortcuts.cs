namespace Brenvale.Game.Activities.Garden;

/// <summary>What <see cref="UIManager"/> offers for the civilization tree.</summary>
public static class CivilizationTreeShortcuts
{
    extension(UIManager ui)
    {
        public void ShowCivilizationTree() => ui.ShowUI(GameState.CivilizationTreePanel, UIGroup.SECOND);
    }
}
