using System.Numerics;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Progress;

/// <summary>The short hints that a new player gets inside a level: each once, and three at the most.</summary>
public sealed class LevelHints
{
    private const int MostPerLevel = 3;
    private const int FromCompletedLevels = 5;
    private const int ToCompletedLevels = 12;

    private readonly HashSet<int> shown = [];

    /// <summary>The pieces that were taken since one was last placed.</summary>
    public int ChangePieceCount { get; set; }

    public static bool CheckTriggerBattleGuide(PuzzleName level) =>
        level is not (PuzzleName.Windmill or PuzzleName.DutchCottage)
        && !PuzzleManager.Instance.Kind.IsGraded
        && PlayerDataManager.Instance.GetLevelCompleteCount() is >= FromCompletedLevels and <= ToCompletedLevels;

    public bool IsShowBattleGuide(PuzzleName level) =>
        shown.Count < MostPerLevel && !UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel) && CheckTriggerBattleGuide(level);

    /// <param name="step">One of <see cref="BattleInfoGuide"/>.</param>
    public void ShowBattleGuideInfo(UIGroup group, int step, Action? callBack, Vector2 pos, string msg = "", float dialogHeight = 0)
    {
        if (!IsShowBattleGuide(PuzzleManager.Instance.CurrentLevel) || !shown.Add(step)) return;

        GuideMgr.Instance.Show(group, new GuideStep(GuideModuleKeys.BattleGuideInfo, step, callBack)
        {
            Message = msg,
            DialogPosition = new Vector3(pos, 0),
            DialogHeight = dialogHeight,
            ShowsHead = true,
            IsUnforced = true,
        });
    }

    public void ResetBattleGuideData()
    {
        shown.Clear();
        ChangePieceCount = 0;
    }
}
