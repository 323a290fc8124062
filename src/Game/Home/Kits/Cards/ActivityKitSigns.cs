namespace Brenvale.Game.Home;

/// <summary>What an activity card shows besides its kit.</summary>
internal sealed record ActivityKitSigns
{
    /// <summary>The running badge.</summary>
    public bool IsLive { get; init; }

    /// <summary>The overlays of an ended activity.</summary>
    public bool IsOver { get; init; }

    /// <summary>The overlays say that a later round offers the kit.</summary>
    public bool IsLater { get; init; }

    public bool HasMarker { get; init; }

    public bool HasIcon { get; init; }

    public bool IsLimitedOffer { get; init; }

    /// <summary>Empty hides it.</summary>
    public string Countdown { get; init; } = "";

    public int BadgeText { get; init; } = TextId.KitActivityLive;

    /// <summary>The number of the icon; null for that of the kit.</summary>
    public int? Icon { get; init; }
}
