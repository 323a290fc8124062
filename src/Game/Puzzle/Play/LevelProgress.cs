using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

public sealed partial class PuzzleManager
{
    /// <summary>Stores the placed pieces after every step, and puts them back when the level is opened again.</summary>
    internal sealed class LevelProgress(PuzzleManager play)
    {
        public TowerProgress Tower { get; } = new(play);

        /// <summary>This play goes on with the level's own record. A level that another feature borrows leaves it alone.</summary>
        public bool IsOwn => Stored is not null && !play.Kind.IsBorrowed;

        public bool Exists => Stored is { } stored && ProgressRecord.Read(play.CurrentLevel, stored.Value).Count > 0;

        /// <summary>The record of what is placed now.</summary>
        public string Record => ProgressRecord.Write(play.CurrentLevel, [.. PlacedSlots.Select(slot => slot.Name)]);

        private IEnumerable<AssemblyController> PlacedSlots =>
            play.PlacedPieces.SelectMany(steps => steps).Select(step => step.AssemblyController).Where(slot => slot != null);

        /// <summary>Null when the level always begins with the first piece.</summary>
        private StoredText? Stored => play.CurrentLevel == PuzzleName.None ? null : play.Kind.PiecesOf(play.CurrentLevel);

        public void Save()
        {
            if (Stored is not { } stored || play.UsesAutoFinish) return;
            stored.Value = Record;

            // A game that is killed never leaves its level, and would come back without its undo button.
            play.Shields.Save();

            // A cleared record must not reach the disk before the finish that has cleared it.
            if (PlacedSlots.Any()) App.Current.Get<Settings>().SaveAgainstKill();
        }

        public void Clear()
        {
            foreach (var steps in play.PlacedPieces) steps.Clear();
            Save();
        }

        public void Restore()
        {
            if (Stored is not { } stored || Restore(stored.Value) || !IsOwn) return;
            PlayerDataManager.Instance.ReSetPuzzleTipCountProgress(play.CurrentLevel);
        }

        /// <summary>False when the record holds nothing.</summary>
        public bool Restore(string record)
        {
            var names = ProgressRecord.Read(play.CurrentLevel, record);
            if (names.Count == 0 || play.Scene == null || play.Screen is not { } screen) return false;
            foreach (var name in names)
            {
                var slot = play.Scene.FindSlot(name);
                if (slot != null && !slot.IsFilled) Restore(slot, screen);
            }

            screen.CompleteRestoredGroups();
            return true;
        }

        private void Restore(AssemblyController slot, ILevelScreen screen)
        {
            slot.PlaceAtOnce();
            var trayItem = screen.TakeRestored(slot.Name, out var stage);
            play.PlacedPieces.ElementAtOrDefault(stage)?.Add(new PuzzleStepInfo(slot, trayItem));
            if (slot.ItemObj != null) play.PieceChanged.Raise(slot.ItemObj);
        }
    }
}
