/*
 * Runs as a coroutine that goes round the model side by side, filling the visible slots and noting
 * pairs of box colliders that lie close together. At the end it has the level screen handle the
 * finish and shows the pairs in a dialog.
 */
using System.Collections;
using System.Numerics;
using System.Text;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

public sealed partial class PuzzleManager
{
    /// <summary>For developers: fills every slot that can be seen from some side, and lists the slots that touch each other.</summary>
    internal sealed class SlotCheck(PuzzleManager play)
    {
        /// <summary>
        /// Counts empty sides in a row; a side with slots sets the count back to 0. The fourth one
        /// ends the loop, which is a full turn.
        /// </summary>
        private const int MostEmptySides = 3;
        private const float SecondsPerSide = 3;
        private readonly StringBuilder report = new("接触的collider：");

        public IEnumerator Run()
        {
            var emptySides = 0;
            // Checked again after each wait, as the level may have been left meanwhile.
            while (emptySides <= MostEmptySides && play.PzConfig != null && play.Screen is IAutoAssemblyScreen screen)
            {
                var slots = play.PzConfig.GetVisibleAssemblyController();
                emptySides = slots.Count == 0 ? emptySides + 1 : 0;
                ListTouching(slots);
                foreach (var slot in slots) Fill(slot, screen);
                if (screen.GetLeftPuzzleItemNum() <= 0) break;
                play.HandleCameraRotationLeft();
                yield return Wait.Seconds(SecondsPerSide);
            }

            play.Screen?.HandleSmallPuzzleFinishByProcess();
            UIManager.Instance.ShowCommonDialog("检查完成" + report);
        }

        private void ListTouching(List<AssemblyController> slots)
        {
            var boxes = slots.SelectMany(slot => slot.Owner.GetAll<BoxCollider>()).ToList();
            foreach (var (index, one) in boxes.Index())
            {
                // Skipping up to index + 1 takes each pair once: three boxes give 0-1, 0-2 and
                // 1-2.
                foreach (var other in boxes.Skip(index + 1).Where(other => Touch(one, other))) report.Append($"{one.Name} {other.Name};");
            }
        }

        /// <summary>
        /// A rough test by distance, not by overlap: two boxes of size (1, 1, 1) give a limit of
        /// about 3.46, so owners 3 apart are listed.
        /// </summary>
        private static bool Touch(BoxCollider one, BoxCollider other) =>
            Vector3.Distance(one.Owner.Position, other.Owner.Position) < (one.Size + other.Size).Length();

        private void Fill(AssemblyController slot, ILevelScreen screen)
        {
            slot.HandleAssemblePuzzleFinish();
            screen.SetFinishAssemble(slot.Name, out _);
            if (slot.ItemObj != null) play.RefreshShieldTips.Raise(slot.ItemObj);
        }
    }
}
