using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The way from the result of an ordinary level back to where it was started.</summary>
internal static class ResultExit
{
    /// <param name="staysInSight">The result covers the window, and waits there for the next screen instead of a loading picture.</param>
    public static void Run<T>(T panel, bool staysInSight) where T : Component, IResultScreen
    {
        PlayerDataManager.Instance.SetLevelOnEnterNotCompleteValue(panel.Level, false);
        var loading = UIManager.Instance.Show<LoadingPanel>(GameState.Loading, UIGroup.FIRST);
        if (staysInSight) loading?.AppearLate();
        panel.CallLater(ExitBattle, 0);

        void ExitBattle()
        {
            if (staysInSight) PuzzleManager.Instance.Return.Cover = panel.State;
            else UIManager.Instance.HideUI(panel.State);
            PuzzleManager.Instance.ExitBattle();
        }
    }
}
