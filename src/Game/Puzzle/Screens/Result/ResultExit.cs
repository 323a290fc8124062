using Brenvale.Engine;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Puzzle;

/// <summary>The way from the result of an ordinary level back to where it was started.</summary>
internal static class ResultExit
{
    private const float SecondsBeforeExit = 1;

    public static void Run<T>(T panel) where T : Component, IResultScreen
    {
        PlayerDataManager.Instance.SetLevelOnEnterNotCompleteValue(panel.Level, false);
        UIManager.Instance.ShowUI(GameState.Loading);
        panel.CallLater(ExitBattle, SecondsBeforeExit);

        void ExitBattle()
        {
            UIManager.Instance.HideUI(panel.State);
            PuzzleManager.Instance.ExitBattle(false, false, true);
        }
    }
}
