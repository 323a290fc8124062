using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Home;

/// <summary>Where the card of a locked level leads.</summary>
/// <param name="IsEnded">The level can't be got any more.</param>
/// <param name="Go">Opens the place, or offers the level itself.</param>
internal sealed record LevelRoute(bool IsEnded, Func<bool> IsRunning, Action Go)
{
    /// <summary>A later round offers the kit.</summary>
    public bool IsLater { get; init; }

    /// <summary>The text of the place's name, for the question whether to go there; 0 where none is asked.</summary>
    public int Name { get; init; }

    /// <summary>Opens instead of the place; none after the player's first visit.</summary>
    public GameState Poster { get; init; }

    /// <summary>Leads to an activity while it runs for the kit.</summary>
    public static LevelRoute To(IKitActivity activity, Kit kit, Action go) => new(activity.IsEnd(kit), () => activity.IsActivated(kit), go);

    /// <summary>Asks whether to go to the tab of an activity whose rounds offer kits in turn.</summary>
    public static LevelRoute ToTab(CalendarActivity activity, Kit kit) =>
        To(activity, kit, () => ActivityLevelRoutes.OpenBar(activity.Kind)) with
        {
            Name = OverallActivityManager.Instance.GetNameActivityIdWithActType(activity.Kind),
            IsLater = activity.OffersLater(kit),
        };

    /// <summary>For a place that tells the player by itself when it is closed.</summary>
    public static LevelRoute Always(Action go) => new(false, () => true, go);

    public void Follow()
    {
        if (IsLater) HomeUi.Toast(TextId.KitComesLater);
        else if (IsEnded || !IsRunning()) ActivityLevelRoutes.ToastClosed(IsEnded);
        else if (Poster != GameState.NONE) UIManager.Instance.ShowUI(Poster, UIGroup.SECOND);
        else if (Name != 0) ActivityLevelRoutes.AskToGo(Name, GoUnlessClosed);
        else Go();
    }

    /// <summary>The activity may have ended while the question was open.</summary>
    private void GoUnlessClosed()
    {
        if (IsRunning()) Go();
        else ActivityLevelRoutes.LeaveEndedKit();
    }
}
