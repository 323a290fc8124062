namespace Brenvale.Game.Activities.Hub;

/// <summary>What <see cref="UIManager"/> offers for the month card within activities.</summary>
public static class ActivityVipShortcuts
{
    extension(UIManager ui)
    {
        /// <summary>Offers the month card within an activity.</summary>
        public void ShowActivityVip(VipEnterType type, UIGroup group = UIGroup.SECOND) =>
            ui.Show<PuzzleModelVipPanel>(GameState.PuzzleModelVipPanel, group)?.Init(type);
    }
}
