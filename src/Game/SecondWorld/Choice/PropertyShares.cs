using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.SecondWorld;

/// <summary>What a scored level counts of each main property, as a row of pictures with percents.</summary>
public sealed class PropertyShares : Component
{
    /// <summary>Hidden; every property is a copy of it.</summary>
    public PropertyShare Item = null!;

    public void Show(IReadOnlyDictionary<int, int> shares) =>
        Item.ShowCopies(shares.OrderByDescending(share => share.Value), (copy, share) => copy.Show(share.Key, share.Value));
}
