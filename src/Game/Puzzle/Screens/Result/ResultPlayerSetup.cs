using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TieIns;
using Brenvale.Game.Assets;
using Brenvale.Protocol;

namespace Brenvale.Game.Puzzle;

/// <summary>Opens the result screen and the combo preview for a prepared player, each behind a real level.</summary>
public sealed class ResultPlayerSetup : IPlayerSetup
{
    private const PuzzleName Level = PuzzleName.KyotoPagoda;

    public bool TryOpen(GameState state)
    {
        // The results of activities show the level that was chosen last.
        TimedPlay[] kinds = [.. StairPlay.All, StarPlay.Instance];
        if (Array.Exists(kinds, kind => kind.EndsWith(state))) PuzzleManager.Instance.SetCurrentPuzzleName(Level);
        if (state is not (GameState.puzzleResultPanel or GameState.CombosPopPreviewPanel or GameState.EntityModelResultPanel)) return false;
        AssetProvider.Instance.UseSimulatedPath = true;
        if (state == GameState.puzzleResultPanel) FinishLevel(Level);
        else if (state == GameState.EntityModelResultPanel) FinishTieInLevel();
        else StartComboRun();
        App.Current.RunUntil(() => UIManager.Instance.IsShown(state));
        return true;
    }

    internal static void FinishLevel(PuzzleName level)
    {
        var play = PuzzleManager.Instance;
        AutoFinishGuidePanel.SetDone();
        play.StartPuzzle(level, new() { IsReplay = true });
        App.Current.RunUntil(() => play.CurrentLevel == level && BattlePanel.Current != null);
        App.Current.Run(2);
        BattlePanel.Current!.OnHandleAutoPuzzle();
    }

    /// <summary>No level of the tables has the tie-in's play mode, and the tie-in is switched off.</summary>
    private static void FinishTieInLevel()
    {
        var (levels, level) = (PlayerDataManager.Instance.LevelDataDic, EntityModelManager.Instance.GetEntityModelPuzzleName());
        levels[level] = levels[level] with { PlayMode = PlayMode.PlayMode_EntityModel };
        EntityModelManager.Instance.IsSwitchedOn = true;
        FinishLevel(level);
    }

    private static void StartComboRun()
    {
        var rules = new CombosPopChallengesData { baseScore = 100, stirUpScore = 200, stirUpPieceCount = 3 };
        rules.challengesLevelList = [(int)Level];
        ComBosPuzzleManager.Instance.SetConfigInfo(rules);
        ComBosPuzzleManager.Instance.StartPuzzle(Level);
    }
}
