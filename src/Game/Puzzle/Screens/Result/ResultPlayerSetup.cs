using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Puzzle;

/// <summary>Opens the result screen and the combo preview for a prepared player, each behind a real level.</summary>
public sealed class ResultPlayerSetup : IPlayerSetup
{
    private const PuzzleName Level = PuzzleName.KyotoPagoda;

    public bool TryOpen(GameState state)
    {
        if (state == GameState.EntityModelResultPanel) return OpenInPlaceOfResult(state);
        if (state is not (GameState.puzzleResultPanel or GameState.CombosPopPreviewPanel)) return false;
        AssetProvider.Instance.UseSimulatedPath = true;
        if (state == GameState.puzzleResultPanel) FinishLevel(Level);
        else StartComboRun();
        App.Current.RunUntil(() => UIManager.Instance.IsContainSomeUi(state));
        return true;
    }

    internal static void FinishLevel(PuzzleName level)
    {
        var play = PuzzleManager.Instance;
        AutoFinishGuidePanel.SetDone();
        play.StartPuzzle(level, new() { IsReplay = true });
        App.Current.RunUntil(() => play.currentLevel == level && battlePanel.Current != null);
        App.Current.Run(2);
        battlePanel.Current!.OnHandleAutoPuzzle();
    }

    private static bool OpenInPlaceOfResult(GameState state)
    {
        AssetProvider.Instance.UseSimulatedPath = true;
        FinishLevel(PuzzleName.Morrowfen);
        App.Current.RunUntil(() => UIManager.Instance.IsContainSomeUi(GameState.puzzleResultPanel));
        UIManager.Instance.HideAllUI();
        return UIManager.Instance.ShowUI(state) != null;
    }

    private static void StartComboRun()
    {
        var rules = new CombosPopChallengesData { baseScore = 100, stirUpScore = 200, stirUpPieceCount = 3 };
        rules.challengesLevelList = [(int)Level];
        ComBosPuzzleManager.Instance.SetConfigInfo(rules);
        ComBosPuzzleManager.Instance.StartPuzzle(Level);
    }
}
