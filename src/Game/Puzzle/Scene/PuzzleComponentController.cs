using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The root of one stage of a level: shown while that stage is current, with its own camera pose.</summary>
public sealed class PuzzleComponentController : Component
{
    public int PuzzleIndex;
    public Vector3 CameraPos;
    public Vector3 CameraRotate;

    /// <summary>The orthographic size that the stage's tray pictures are drawn for.</summary>
    public float CameraSize = 2.5f;

    /// <summary>Takes the index from the name: "B" is the first stage, "C" the second, and "A" the last.</summary>
    public bool AuToCaulateCount;

    public void Refresh()
    {
        var play = PuzzleManager.Instance;
        var isCurrent = play.IsKitPuzzle || play.Stage == PuzzleIndex;
        Owner.SetActive(isCurrent);
        if (isCurrent) play.CameraControl.OrNone()?.FaceStage(CameraPos, CameraRotate, Owner);
    }

    protected override void OnCreated()
    {
        this.Listen(PuzzleManager.Instance.StageChanged, Refresh);
        if (!AuToCaulateCount || Name.Length != 1) return;
        var stages = (Owner.Parent ?? Owner).GetAllBelow<PuzzleComponentController>(withInactive: true).Count;
        PuzzleIndex = Name is "A" or "a" ? stages - 1 : Name[0] - 'B';
    }
}
