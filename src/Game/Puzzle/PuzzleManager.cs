using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Puzzle;

/// <summary>The level that is being played.</summary>
[Pending("puzzle play")]
public sealed class PuzzleManager : InnerSingleton<PuzzleManager>
{
    public bool isEnterBattle => false;

    public int musicRandomValue => 1;

    public void Init()
    {
    }

    public void DestroyCallBack()
    {
    }

    public void StartPuzzle(PuzzleName name, bool isReplayLevel, bool useAutomaticRecording, bool isPreview, PuzzlePlayMode puzzlePlayMode)
    {
    }

    public void ExitBattle(bool InfoSendMessageOnUPSTAIR, bool isExitPlayMode, bool isChangeState)
    {
    }

    public void SetEnterBattleUI(GameState state, UIGroup group)
    {
    }
}
