using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>The ways into the next jigsaw of the puzzle models.</summary>
internal static class PuzzleModelEntry
{
    extension(PuzzleModelActivity activity)
    {
        public PuzzleModelStep NextStep()
        {
            var jigsaw = activity.GetJigsawPuzzleLevelId();
            if (jigsaw == JigsawPuzzleEnumName.None) return PuzzleModelStep.Done;

            // A jigsaw that failed to load still costs what was chosen for it, so its button names the price again.
            var entry = activity.GetCurrentEntryPuzzleType();
            var isDue = entry is EntryPuzzleType.TicketEntryPuzzle or EntryPuzzleType.CoinEntryPuzzle;
            var isPaid = entry == EntryPuzzleType.DiamondEntryPuzzle;
            if (isPaid || (!isDue && JigsawPuzzleManager.Instance.CheckFirstEntry(jigsaw))) return PuzzleModelStep.Continue;
            if (activity.GetHadTicketCount() > 0) return PuzzleModelStep.Start;
            if (OverAllActivityBase.IsVip && activity.GetVipTicketNum() > 0) return PuzzleModelStep.FreeEntry;
            if (!OverAllActivityBase.IsVip && activity.GetVideoPlayCount() > 0) return PuzzleModelStep.Video;
            return activity.GetBuyTicketCount() > 0 ? PuzzleModelStep.Diamonds : PuzzleModelStep.ComeBackTomorrow;
        }

        /// <summary>False when the player can't take part now, which is explained.</summary>
        public bool MayPlay()
        {
            if (!activity.IsCanJoin()) HomeUi.Tell(Texts.Get(TextId.ActivityBarred));
            else if (!activity.IsActivated()) HomeUi.Toast(TextId.ActivityEnded);
            else return true;
            return false;
        }

        /// <summary>Opens the next jigsaw, whose entry is charged only then. None keeps what was chosen or paid before.</summary>
        /// <param name="report">The kind of entry in the reports; 0 for none.</param>
        public void Enter(EntryPuzzleType entry, int report = 0, int number = 1)
        {
            var jigsaw = activity.GetJigsawPuzzleLevelId();
            if (jigsaw == JigsawPuzzleEnumName.None) return;

            if (entry != EntryPuzzleType.None) activity.SetCurrentEntryPuzzleType(entry);
            JigsawPuzzleManager.Instance.StartLevel(jigsaw, GameState.NONE, currentLevelCanRotation: false, rotationCount: 0);
            if (report != 0) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_jigsaw_enter, report, number: number);
        }
    }
}
