/*
 * Answers -1 as the wish tree index of any level it is asked about.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The wish tree.</summary>
public sealed class WishTreeActivityManager : InnerSingleton<WishTreeActivityManager>
{
    [Pending("wish tree")]
    public int GetWishTreeIndex(PuzzleName level) => -1;
}
