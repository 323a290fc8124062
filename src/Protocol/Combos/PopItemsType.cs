namespace Brenvale.Protocol;

/// <summary>What combo runs are paid with.</summary>
public enum PopItemsType
{
    NONE = -1,
    Like = 1,
    Heart = 2,
    Star = 3,

    /// <summary>Likes for the best placements, which a result lists by themselves.</summary>
    ExcellentLike = 4,
}
