namespace Brenvale.Game.Activities.Festival;

/// <summary>The player's state in the festival.</summary>
public sealed class FestivalConfigData
{
    /// <summary>The diamond cards.</summary>
    public List<GiftPackList> giftType = [];
}
