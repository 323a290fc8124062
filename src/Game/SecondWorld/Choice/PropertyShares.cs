using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.SecondWorld;

/// <summary>What a scored level counts of each main property, as a row of pictures with percents.</summary>
public sealed class PropertyShares : Component
{
    /// <summary>Hidden; every property is a copy of it.</summary>
    public PropertyShare Item = null!;

    /// <summary>Says that all properties count, instead of more than a screen wants to list.</summary>
    public Text? All;

    public void Show(IReadOnlyDictionary<int, int> shares, int most = int.MaxValue)
    {
        var isLong = shares.Count > most;
        var listed = shares.Where(_ => !isLong).OrderByDescending(share => share.Value);
        Item.ShowCopies(listed, (copy, share) => copy.Show(share.Key, share.Value));
        if (All == null) return;

        All.Owner.SetActive(isLong);
        All.Text = Texts.Labelled(TextId.BestProperty, Texts.Get(TextId.AllProperties));
    }
}
