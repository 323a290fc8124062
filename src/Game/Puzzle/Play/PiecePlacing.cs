using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

public sealed partial class PuzzleManager
{
    /// <summary>The model's side of the play: which slot a held piece aims at, placing, undo, quarter turns and stages.</summary>
    internal sealed class PiecePlacing(PuzzleManager play)
    {
        private const float RayLength = 2000;
        private const int Facings = 4;
        private static readonly int SlotLayer = Layers.Mask("AssemblyLayer");
        private readonly RayHit[] hits = new RayHit[32];

        private List<PuzzleStepInfo>? Steps => play.puzzleStepListArray.ElementAtOrDefault(play.currentPuzzleModeIndex);

        /// <summary>Slots are generous and overlap, so the piece's own one counts even behind others.</summary>
        public bool Aim(string pieceName, Vector2 point)
        {
            play.ClearRayHandle();
            play.ClearSelectDisableObj();
            if (play.currentCamera == null) return false;
            var count = App.Current.Get<Physics>().CastAll(play.currentCamera.ScreenRay(point), hits, RayLength, SlotLayer);
            for (var i = 0; i < count && play.selectObj == null; i++) Match(hits[i].Object, pieceName, hits[i].Point);
            Array.Clear(hits);
            return play.selectObj != null;
        }

        public void Match(SceneObject slot, string pieceName, Vector3 point)
        {
            var isOwn = PartName.Match(slot.Name, pieceName);
            play.selectErrorObj = isOwn ? null : slot;
            play.SetSelectObj(isOwn ? slot : null, isOwn ? point : default);
        }

        public void Place(SceneObject? trayItem)
        {
            var slot = play.selectObj.OrNone()?.Get<AssemblyController>();
            if (trayItem != null && slot != null && !slot.isAssemblyFinish)
            {
                trayItem.SetActive(false);
                Steps?.Add(new PuzzleStepInfo(slot, trayItem));
                play.HandleStopTipFunction();
                slot.HandleAssembleAnim();
                if (slot.itemObj != null) play.refreshShieldTips.Raise(slot.itemObj);
            }

            play.SavePuzzleProgress();
            play.ClearSelectDisableObj();
            play.ClearRayHandle();
        }

        public void Undo()
        {
            play.HandleStopTipFunction();
            if (Steps is [.., var (slot, trayItem)] steps && slot != null && trayItem != null)
            {
                steps.RemoveAt(steps.Count - 1);
                play.Screen?.RestoreTrayItem(trayItem);
                slot.SetPackageFinish(true);
                slot.HandleAssembleBack();
                if (slot.itemObj != null) play.refreshShieldTips.Raise(slot.itemObj);
            }

            play.SavePuzzleProgress();
        }

        /// <summary>The facing changes only when the camera really turns.</summary>
        public void Turn(bool isLeft, bool isByPlayer)
        {
            var way = isLeft ? Direction.Direction_Left : Direction.Direction_Right;
            if (play.cameraControl == null || !play.cameraControl.CameraRotationAround(way, 90)) return;
            play.Face((Direction)(((int)play.currentDirect + (isLeft ? Facings - 1 : 1)) % Facings));
            if (!isByPlayer) return;
            play.HandleStopTipFunction();
            LevelSounds.Play("turn");
        }

        public void SetStage(int index)
        {
            if (index != play.currentPuzzleModeIndex) play.HandleStopTipFunction();
            (play.currentPuzzleModeIndex, play.currentDirect) = (index, Direction.Direction_Front);
            play.refreshCurrentPuzzle.Raise();
            play.Shields.Announce();
            play.refreshDirection.Raise();
        }

        public void CompleteStage(bool isRestored)
        {
            if (!isRestored) play.Reports.StageComplete();
            play.SetPuzzleTime(false);
            play.Shields.ClearCurrent();
        }
    }
}
