using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Puzzle;

/// <summary>The level that is being played.</summary>
[Pending("puzzle play")]
public sealed class PuzzleManager : InnerSingleton<PuzzleManager>
{
    public bool isEnterBattle => false;

    public int musicRandomValue => 1;

    /// <summary>The level that is played, or was played last.</summary>
    public PuzzleName currentLevel;

    /// <summary>The way that led into it.</summary>
    public PuzzleLevelEnterType enterLevelType = PuzzleLevelEnterType.NONE;

    public bool isPreviewMode;

    public PuzzlePlayMode PuzzlePlayMode { get; set; } = PuzzlePlayMode.Normal;

    /// <summary>How many pieces are still to be placed by themselves.</summary>
    public int AutoPieceCount;

    /// <summary>The level finishes itself.</summary>
    public bool isUseAutoFinishProps;

    /// <summary>The side from which the level is seen.</summary>
    public Direction currentDirect => Direction.Direction_Front;

    public void Init()
    {
    }

    public void DestroyCallBack()
    {
    }

    /// <summary>Lays the level out on the workbench.</summary>
    public void StartPuzzle(PuzzleName name, bool isReplayLevel, bool useAutomaticRecording, bool isPreview, PuzzlePlayMode puzzlePlayMode)
    {
        currentLevel = name;
        UIManager.Instance.HideAllUI();
        App.Current.Get<Scenes>().Load(nameof(Workbench));
    }

    public void ExitBattle(bool InfoSendMessageOnUPSTAIR, bool isExitPlayMode, bool isChangeState)
    {
    }

    /// <summary>Turns the level by a quarter, unless it is turning.</summary>
    public void HandleCameraRotationLeft()
    {
    }

    /// <summary>Does what is to be done while a colour covers the screen.</summary>
    public void RefreshSwitchPanelMidStatus(switchStatus status)
    {
    }

    public void SetEnterBattleUI(GameState state, UIGroup group)
    {
    }

    [Pending("puzzle play")]
    public string climbTowerFailedBuyPropsId => "";

    [Pending("puzzle play")]
    public void ClearClimbTowerFailedBuyPropsId()
    {
    }

    [Pending("puzzle play")]
    public void ClearAllReportUpstairBuyList()
    {
    }
}
