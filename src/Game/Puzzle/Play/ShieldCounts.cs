namespace Brenvale.Game.Puzzle;

public sealed partial class PuzzleManager
{
    /// <summary>For each stage, how many pieces are missing beneath placed ones. While any is, the level screen offers undo.</summary>
    internal sealed class ShieldCounts(PuzzleManager play)
    {
        private readonly List<int> counts = [];

        public IReadOnlyList<int> Counts => counts;

        private int Stage => play.Stage;

        private bool HasStage => Stage >= 0 && Stage < counts.Count;

        public void AddStage() => counts.Add(0);

        public void Clear() => counts.Clear();

        public void ClearCurrent()
        {
            if (HasStage) counts[Stage] = 0;
        }

        public void Change(int by)
        {
            if (HasStage) counts[Stage] = Math.Max(counts[Stage] + by, 0);
            Announce();
        }

        public void Announce()
        {
            if (HasStage) play.ShieldsChanged.Raise(counts[Stage]);
        }

        /// <summary>Takes the stored counts in place of those that restoring has raised.</summary>
        public void Load()
        {
            var text = play.Progress.IsOwn ? PlayerDataManager.Instance.GetPuzzleTipCountProgress(play.CurrentLevel) : "";
            var stored = text.Split('_');
            for (var i = 0; i < counts.Count; i++)
                counts[i] = int.TryParse(stored.ElementAtOrDefault(i), out var count) ? Math.Max(count, 0) : 0;
        }

        public void Save()
        {
            if (counts.Count == 0 || !play.Progress.IsOwn) return;
            PlayerDataManager.Instance.SetPuzzleTipCountProgress(play.CurrentLevel, string.Join('_', counts));
        }
    }
}
