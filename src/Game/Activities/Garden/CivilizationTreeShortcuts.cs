namespace Brenvale.Game.Activities.Garden;

/// <summary>What <see cref="UIManager"/> offers for the civilization tree.</summary>
public static class CivilizationTreeShortcuts
{
    extension(UIManager ui)
    {
        public void ShowCivilizationTree() => ui.ShowUI(GameState.CivilizationTreePanel, UIGroup.SECOND);

        /// <param name="goBack">Opens the screen that has given way to the garden; null when that lies behind it.</param>
        public void ShowCivilizationTreeWithWayBack(Action? goBack) =>
            ui.Show<CivilizationTreePanel>(GameState.CivilizationTreePanel, UIGroup.SECOND)?.GoBack = goBack;
    }
}
