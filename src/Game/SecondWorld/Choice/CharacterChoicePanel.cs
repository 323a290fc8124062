/*
 * Brings the second world's levels to the shared choice sheet. Init stores the CharacterChoice,
 * from which Demand is worked out anew at each reading, then fills the sheet and starts the
 * guides. When the player confirms, the base class has stored the characters and the skip flag
 * before Begin starts the puzzle, sends a skipped result or replays the level.
 */
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.SecondWorld;

/// <summary>Chooses the characters for a level of the second world. Its data is the <see cref="CharacterChoice"/>.</summary>
public sealed class CharacterChoicePanel : CharacterChoiceSheet
{
    private CharacterChoice choice = new(PuzzleName.None);

    protected override ChoiceDemand Demand => new(
        Level, SecondWorldManager.MainPropertyOf(Level), World.GetCharacterTerms(Level), World.GetRoleCountByPuzzleName(Level),
        World.GetRecommendedScore(Level), World.GetLevel(Level)?.OperateScore ?? 0);

    private PuzzleName Level => choice.Level;

    public override void Init(object? data)
    {
        // Other data keeps the former choice; the first one holds PuzzleName.None, so Level can be
        // read before Init.
        choice = data as CharacterChoice ?? choice;
        ShowDemand();
        new CharacterChoiceGuides(this, Level).Start();
    }

    public override void OnCloseBtnCallBack()
    {
        // While a forced guide is open, closing does nothing and the flags below stay as they are.
        if (UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel)) return;
        World.IsAutoOperate = false;
        if (choice.IsReplay) World.IsThreeStarReplay = false;
        Close();
    }

    protected override void Begin()
    {
        // Marked at each start, guided or not, so a player who began alone counts as knowing the
        // opening guide.
        GuideHelper.Instance.MarkKnown(GuideIdType.SecondWorldOpen);
        if (!choice.IsReplay) SecondWorldPuzzleManager.Instance.StartPuzzle(Level);
        else if (SkipToggle.IsOn) SendSkipped();
        else Replay();
    }

    protected override void OnGuideBtnClickBack() =>
        UIManager.Instance.ShowUIWithInputData(GameState.CharacterChoiceGuidePanel, UIGroup.SECOND, Level);

    private static void Close() => UIManager.Instance.HideUI(GameState.CharacterChoicePanel);

    /// <summary>The result screen below shows the new result and closes this one.</summary>
    private static void SendSkipped() =>
        SecondWorldPuzzleManager.Instance.SendRequestResultData(isSkipped: true, SecondWorldResultPanel.Receive);

    private static void Replay()
    {
        UIManager.Instance.HideUI(GameState.SecondWorldResultPanel);
        SecondWorldPuzzleManager.Instance.ResetCountData();
        Close();
        PuzzleManager.Instance.Replay();
    }
}
