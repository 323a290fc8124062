using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Puzzle;

/// <summary>The level that is being played.</summary>
[Pending("puzzle play")]
public sealed class PuzzleManager : InnerSingleton<PuzzleManager>
{
    public bool isEnterBattle => false;

    public int musicRandomValue => 1;

    /// <summary>The side from which the level is seen.</summary>
    public Direction currentDirect => Direction.Direction_Front;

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

    /// <summary>Turns the level by a quarter, unless it is turning.</summary>
    public void HandleCameraRotationLeft()
    {
    }

    public void SetEnterBattleUI(GameState state, UIGroup group)
    {
    }
}
