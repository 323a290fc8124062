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

        private List<PuzzleStepInfo>? Steps => play.PlacedPieces.ElementAtOrDefault(play.Stage);

        /// <summary>Slots are generous and overlap, so the piece's own one counts even behind others.</summary>
        public bool Aim(string pieceName, Vector2 point)
        {
            Reset();
            if (play.CurrentCamera == null) return false;
            var count = App.Current.Get<Physics>().CastAll(play.CurrentCamera.ScreenRay(point), hits, RayLength, SlotLayer);
            for (var i = 0; i < count && play.AimedSlot == null; i++) Match(hits[i].Object, pieceName, hits[i].Point);
            Array.Clear(hits);
            return play.AimedSlot != null;
        }

        public void Match(SceneObject slot, string pieceName, Vector3 point)
        {
            var isOwn = PartName.Match(slot.Name, pieceName);
            play.WrongSlot = isOwn ? null : slot;
            Select(isOwn ? slot : null, isOwn ? point : default);
        }

        /// <summary>Chooses the slot for the next piece; null for none.</summary>
        /// <param name="point">Where the held piece's ray met it.</param>
        public void Select(SceneObject? slot, Vector3 point = default) => (play.AimedSlot, play.AimedPoint) = (slot, point);

        /// <summary>Forgets what lies under the held piece.</summary>
        public void Reset()
        {
            play.WrongSlot = null;
            Select(null);
        }

        /// <summary>While a piece is in the hand, only its own slot can be hit.</summary>
        public void OpenOnly(string pieceName) => play.PiecePicked.Raise($"{PartName.Of(pieceName)}");

        /// <summary>Opens the slots of the current facing again.</summary>
        public void OpenAll() => play.SlotsChanged.Raise();

        public void Place(SceneObject? trayItem)
        {
            var slot = play.AimedSlot.OrNone()?.Get<AssemblyController>();
            if (trayItem != null && slot != null && !slot.IsFilled)
            {
                trayItem.SetActive(false);
                Steps?.Add(new PuzzleStepInfo(slot, trayItem));
                play.StopTip();
                slot.Place();
                if (slot.ItemObj != null) play.PieceChanged.Raise(slot.ItemObj);
            }

            play.Progress.Save();
            Reset();
        }

        public void Undo()
        {
            play.StopTip();
            if (Steps is [.., var (slot, trayItem)] steps && slot != null && trayItem != null)
            {
                steps.RemoveAt(steps.Count - 1);
                play.Screen?.RestoreTrayItem(trayItem);
                slot.IsAvailable = true;
                slot.TakeBack();
                if (slot.ItemObj != null) play.PieceChanged.Raise(slot.ItemObj);
            }

            play.Progress.Save();
        }

        /// <summary>The facing changes only when the camera really turns.</summary>
        public void Turn(bool isLeft, bool isByPlayer)
        {
            if (play.CameraControl == null || !play.CameraControl.StartTurn(isLeft)) return;
            play.Face((Direction)(((int)play.CurrentDirect + (isLeft ? Facings - 1 : 1)) % Facings));
            if (!isByPlayer) return;
            play.StopTip();
            LevelSounds.Play("turn");
        }

        public void AddStage()
        {
            play.PlacedPieces.Add([]);
            play.Shields.AddStage();
        }

        public void SetStage(int index)
        {
            if (index != play.Stage) play.StopTip();
            (play.Stage, play.CurrentDirect) = (index, Direction.Direction_Front);
            play.StageChanged.Raise();
            play.Shields.Announce();
            play.SlotsChanged.Raise();
        }

        public void CompleteStage(bool isRestored)
        {
            play.Reports.CompleteStage(isRestored);
            play.Shields.ClearCurrent();
        }
    }
}
