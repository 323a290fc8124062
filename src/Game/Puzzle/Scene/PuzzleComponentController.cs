using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The root of one stage of a level: shown while that stage is current, with its own camera pose.</summary>
public sealed class PuzzleComponentController : Component
{
    public int puzzleIndex;
    public Vector3 cameraPos;
    public Vector3 cameraRotate;

    /// <summary>The orthographic size that the stage's tray pictures are drawn for.</summary>
    public float cameraSize = 2.5f;

    /// <summary>Takes the index from the name: "B" is the first stage, "C" the second, and "A" the last.</summary>
    public bool auToCaulateCount;

    public void refreshCurrentPuzzle()
    {
        var play = PuzzleManager.Instance;
        var isCurrent = play.isKitPuzzle || play.currentPuzzleModeIndex == puzzleIndex;
        Owner.SetActive(isCurrent);
        if (isCurrent) play.SetCameraValue(cameraPos, cameraRotate, Owner);
    }

    protected override void OnCreated()
    {
        this.Listen(PuzzleManager.Instance.refreshCurrentPuzzle, refreshCurrentPuzzle);
        if (!auToCaulateCount || Name.Length != 1) return;
        var stages = (Owner.Parent ?? Owner).GetAllBelow<PuzzleComponentController>(withInactive: true).Count;
        puzzleIndex = Name is "A" or "a" ? stages - 1 : Name[0] - 'B';
    }
}
