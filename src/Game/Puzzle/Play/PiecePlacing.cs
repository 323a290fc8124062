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

        private List<PuzzleStepInfo>? Steps => play.PuzzleStepListArray.ElementAtOrDefault(play.CurrentPuzzleModeIndex);

        /// <summary>Slots are generous and overlap, so the piece's own one counts even behind others.</summary>
        public bool Aim(string pieceName, Vector2 point)
        {
            play.ClearRayHandle();
            play.ClearSelectDisableObj();
            if (play.CurrentCamera == null) return false;
            var count = App.Current.Get<Physics>().CastAll(play.CurrentCamera.ScreenRay(point), hits, RayLength, SlotLayer);
            for (var i = 0; i < count && play.SelectObj == null; i++) Match(hits[i].Object, pieceName, hits[i].Point);
            Array.Clear(hits);
            return play.SelectObj != null;
        }

        public void Match(SceneObject slot, string pieceName, Vector3 point)
        {
            var isOwn = PartName.Match(slot.Name, pieceName);
            play.SelectErrorObj = isOwn ? null : slot;
            play.SetSelectObj(isOwn ? slot : null, isOwn ? point : default);
        }

        public void Place(SceneObject? trayItem)
        {
            var slot = play.SelectObj.OrNone()?.Get<AssemblyController>();
            if (trayItem != null && slot != null && !slot.IsAssemblyFinish)
            {
                trayItem.SetActive(false);
                Steps?.Add(new PuzzleStepInfo(slot, trayItem));
                play.HandleStopTipFunction();
                slot.HandleAssembleAnim();
                if (slot.ItemObj != null) play.RefreshShieldTips.Raise(slot.ItemObj);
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
                if (slot.ItemObj != null) play.RefreshShieldTips.Raise(slot.ItemObj);
            }

            play.SavePuzzleProgress();
        }

        /// <summary>The facing changes only when the camera really turns.</summary>
        public void Turn(bool isLeft, bool isByPlayer)
        {
            var way = isLeft ? Direction.Direction_Left : Direction.Direction_Right;
            if (play.CameraControl == null || !play.CameraControl.CameraRotationAround(way, 90)) return;
            play.Face((Direction)(((int)play.CurrentDirect + (isLeft ? Facings - 1 : 1)) % Facings));
            if (!isByPlayer) return;
            play.HandleStopTipFunction();
            LevelSounds.Play("turn");
        }

        public void SetStage(int index)
        {
            if (index != play.CurrentPuzzleModeIndex) play.HandleStopTipFunction();
            (play.CurrentPuzzleModeIndex, play.CurrentDirect) = (index, Direction.Direction_Front);
            play.RefreshCurrentPuzzle.Raise();
            play.Shields.Announce();
            play.RefreshDirection.Raise();
        }

        public void CompleteStage(bool isRestored)
        {
            if (!isRestored) play.Reports.StageComplete();
            play.SetPuzzleTime(false);
            play.Shields.ClearCurrent();
        }
    }
}
