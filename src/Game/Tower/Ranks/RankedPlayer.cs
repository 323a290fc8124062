using Brenvale.Game.Characters;

namespace Brenvale.Game.Tower;

/// <summary>A player as a rank list shows them.</summary>
/// <param name="UserId">Empty for a place that nobody has taken.</param>
/// <param name="Place">From 1; below that the player has none.</param>
public sealed record RankedPlayer(string UserId, int Place, string Name, PlayerIcon Head, PlayerIconBg Frame)
{
    /// <summary>Replaces the number of the place, where that would be too long.</summary>
    public string? PlaceText { get; init; }

    /// <summary>What the list ranks by, as a text.</summary>
    public string Score { get; init; } = "";

    public string Time { get; init; } = "";

    /// <summary>Who stands on the podium for the player.</summary>
    public CharacterEnum Character { get; init; }

    public CharacterForm Form { get; init; }

    public PetEnum Pet { get; init; }

    /// <summary>The rank in the arena.</summary>
    public int Tier { get; init; }

    /// <summary>The arena's badges, as the server writes them.</summary>
    public IReadOnlyList<string> Badges { get; init; } = [];

    public bool IsOwn => UserId == UserDataManager.Instance.GetUserId();
}
