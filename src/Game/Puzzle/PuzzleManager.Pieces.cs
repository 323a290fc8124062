using System.Collections;
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>What the level screens do with pieces: placing, undo, turns, stages, saved progress, tips and automatic assembly.</summary>
public sealed partial class PuzzleManager
{
    /// <summary>Looks for the held piece's slot behind a point of the screen and selects it; true when it is there.</summary>
    public bool AimPiece(string pieceName, Vector2 screenPoint) => Placing.Aim(pieceName, screenPoint);

    public void SetSelectObj(SceneObject? obj, Vector3 pos) => (SelectObj, RayPos) = (obj, pos);

    public void ClearRayHandle() => SetSelectObj(null, default);

    public void ClearSelectDisableObj() => SelectErrorObj = null;

    /// <summary>Places the piece of a tray item into the selected slot.</summary>
    public void HandleAssemble(SceneObject? selectUIobj) => Placing.Place(selectUIobj);

    /// <summary>Takes the current stage's last piece back.</summary>
    public void HandleBackStep() => Placing.Undo();

    public void HandleCameraRotationLeft() => Placing.Turn(isLeft: true, isByPlayer: true);

    public void HandleCameraRotationRight() => Placing.Turn(isLeft: false, isByPlayer: true);

    /// <summary>A turn by a tip or automatic assembly.</summary>
    public void HandleCameraRotation(bool isLeft) => Placing.Turn(isLeft, isByPlayer: false);

    /// <summary>With a name, leaves only that piece's slot open; without, opens all slots of the facing again.</summary>
    public void RefreshDirectionOrName(bool isName, string name = "")
    {
        if (isName) RefreshNameShow.Raise(PartName.Of(name).ToString());
        else RefreshDirection.Raise();
    }

    /// <summary>Adds a stage.</summary>
    public void AddPuzzleStepArray()
    {
        PuzzleStepListArray.Add([]);
        Shields.AddStage();
    }

    public void SetCurrentPuzzleModeIndex(int index) => Placing.SetStage(index);

    /// <summary>Goes on to the next stage; after the last one comes the first.</summary>
    public void SetCurrentPuzzleModeIndex() => Placing.SetStage((CurrentPuzzleModeIndex + 1) % Math.Max(PuzzleStepListArray.Count, 1));

    public void SetCurrentPuzzleModeName(string modelName) => CurrentPuzzleModeName = modelName;

    /// <param name="isProcess">Restored progress has completed the stage.</param>
    public void HandlePuzzleCurrentPackageFinish(bool isProcess) => Placing.CompleteStage(isProcess);

    public void SetPuzzleAssembleState(string assembleName, bool value) => PzConfig.OrNone()?.SetAssembleFinishState(assembleName, value);

    public void AddTipsArray() => Shields.Change(1);

    public void DecreaseTipsArray() => Shields.Change(-1);

    public void ResetPuzzleTipCount() => Shields.Load();

    public bool IsHaveProgress() => Progress.Exists;

    public void SavePuzzleProgress() => Progress.Save();

    public void ClearProgress() => Progress.Clear();

    /// <summary>Puts the pieces of the stored progress in their places.</summary>
    public void HandlePuzzleProgress() => Progress.Restore();

    public void HandleKitPuzzleProgress() => Progress.Restore();

    public bool HandleClimbTowerPuzzleProgress() => Progress.Restore(TowerProgress.Read(CurrentLevel));

    public void AddLevelToUpstairBuyReportList(PuzzleName puzzleName) => Progress.Tower.ReportedPurchases.Add(puzzleName);

    public bool HadClimbTowerLevelBuyReported(PuzzleName puzzleName) => Progress.Tower.ReportedPurchases.Contains(puzzleName);

    public void ClearAllReportUpstairBuyList() => Progress.Tower.ReportedPurchases.Clear();

    public void ClearClimbTowerFailedBuyPropsId() => Progress.Tower.ForgetPurchase();

    public string ClimbTowerFailedBuyPropsId => Progress.Tower.ProductId;

    public void SetKitAsItemObj(SceneObject? kitAsItemTrans) => KitSelectASItemS = kitAsItemTrans.OrNone()?.Get<AssembleItem>();

    public void ClearKitAsItemObj() => KitSelectASItemS = null;

    public SceneObject? GetKitAsItemObj() => KitSelectASItemS.OrNone()?.Owner;

    public void HandleKitSelectAsItemRotation() => KitSelectASItemS.OrNone()?.HandleRotation();

    public AssembleItem? GetASItem(string itemName, AssemblyController? asController) =>
        PzConfig.OrNone()?.GetASItem(itemName, asController);

    /// <summary>Shows a tip that has been paid for; while the camera turns, it waits for the turn's end.</summary>
    /// <param name="leftTime">The seconds on an activity's clock, for the report.</param>
    public void HandleTipFunction(float leftTime = 0)
    {
        if (Tips is not { } tips) return;
        UseTipsNum++;
        Reports.Tip(leftTime);
        tips.Tip(keepsPiece: Kind.ShowsNextPiece);
    }

    /// <summary>Shows the tip for one slot, for the first level's guide.</summary>
    public void HandleGuideTipFunction(string asName)
    {
        if (Tips is not { } tips) return;
        Reports.Prompt();
        tips.Tip(asName);
    }

    public void HandleChallengeStarFunction() => Tips?.Ask();

    public string GetCurPutDownObjName() => Tips?.ExpectedSlot ?? "";

    public void HandleStopTipFunction()
    {
        Tips?.Stop();
        RefreshStopTipsNextStep.Raise();
    }

    public void PauseTipFunction() => Tips?.Pause();

    public void ContinueTipFunction() => Tips?.Continue();

    public void OnRotateCountOverFour() => RotatedOften.Raise();

    public void RefreshTipsNextStep(string name) => TipsStepChanged.Raise(name);

    public void StartAutoFinishPuzzle() => Auto.FinishLevel();

    /// <summary>Assembles this many percent of the level, on top of what stands.</summary>
    public void StartAutoPuzzle(float puzzlePer, bool isUseAutoFinish = false) => Auto.StartByShare(puzzlePer, isUseAutoFinish);

    public void StartAutoPuzzleByCount(int pieceCount) => Auto.StartByCount(pieceCount);

    /// <summary>One step of the running automatic assembly.</summary>
    public void HandleAutoPuzzleFunction(bool isFirst = false) => Auto.Step();

    public void HandleAutoPuzzlePlay() => Auto.FlyPiece();

    public void HandleAutoNextStep() => Auto.AfterPiece();

    /// <summary>Places one piece automatically, for the recording panel.</summary>
    public void HandleTipFunctionSuCai() => Tips?.Auto();

    public void HandleSuCaiBtn() => (Screen as IAutoAssemblyScreen)?.AutoPuzzleOne();

    /// <summary>A routine for developers that tries all slots of the level.</summary>
    public IEnumerator AutoPuzzle() => new SlotCheck(this).Run();

    public void ClearCurrentLevelUseOneClickStitchingAtThisTime() => IsUseOneClickStitching = false;
}
