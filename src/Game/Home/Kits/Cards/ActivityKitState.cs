namespace Brenvale.Game.Home;

/// <summary>What an activity says about one of its kits.</summary>
/// <param name="Countdown">The time left as the card writes it; empty for none.</param>
internal sealed record ActivityKitState(ActivityKitLayout Layout, bool IsRunning, bool IsEnded, bool IsFinished, string Countdown)
{
    /// <summary>No level of the kit is locked any more.</summary>
    public bool IsUnlocked { get; init; }

    /// <summary>A later round offers the kit.</summary>
    public bool IsLater { get; init; }

    /// <summary>The icon shows even before the activity has begun.</summary>
    public bool AlwaysHasIcon { get; init; } = Layout != ActivityKitLayout.Finish;

    public int BadgeText { get; init; } = TextId.KitActivityLive;

    /// <summary>The number of its picture; null for that of the kit.</summary>
    public int? Icon { get; init; }

    private bool IsDone => Layout == ActivityKitLayout.Finish ? IsFinished : IsUnlocked;

    private bool HasMarker => (IsRunning || IsEnded) && Layout switch
    {
        ActivityKitLayout.Gacha => true,
        ActivityKitLayout.Championships => IsUnlocked,
        ActivityKitLayout.Festival => false,
        ActivityKitLayout.LimitedCollect => !IsRunning,
        _ => !IsRunning || IsFinished,
    };

    public ActivityKitSigns ToSigns() => new()
    {
        IsLive = IsRunning && !IsDone,
        Countdown = IsRunning && !IsDone ? Countdown : "",
        IsOver = IsEnded && !IsRunning && !IsDone,
        IsLater = IsLater,
        HasMarker = HasMarker,
        HasIcon = !IsDone && (IsRunning || IsEnded || AlwaysHasIcon),
        BadgeText = BadgeText,
        Icon = Icon,
    };
}
