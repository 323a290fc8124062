namespace Brenvale.Game.Ui;

/// <summary>Why the screen fades out and in again.</summary>
public enum SwitchStatus
{
    Switch_Normal = 0,
    Switch_PuzzleFinish = 1,
    Switch_Replay = 2,
}
