namespace Brenvale.Game.Ui;

/// <summary>How a video ends.</summary>
public enum CGVideoShowType
{
    Normal = 0, // it closes by itself and may offer to skip
    Ad = 1, // it counts down and then shows a button to close it
}
