using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>What a scored level counts of each main property, as a row of pictures with percents.</summary>
public sealed class PropertyShares : Component
{
    /// <summary>Hidden; every property is a copy of it.</summary>
    public PropertyShare Item = null!;

    /// <summary>Says in words what would be a long list.</summary>
    public Text? All;

    public void Show(IReadOnlyDictionary<int, int> shares, int most = int.MaxValue)
    {
        var sorted = shares.OrderByDescending(share => share.Value).ToList();
        var words = All == null ? "" : Describe(sorted, most);
        Item.ShowCopies(words == "" ? sorted : [], (copy, share) => copy.Show(share.Key, share.Value));
        if (All == null) return;

        All.Owner.SetActive(words != "");
        All.Text = words;
    }

    /// <summary>Nothing where the list says it better.</summary>
    private static string Describe(List<KeyValuePair<int, int>> sorted, int most)
    {
        if (sorted.Count > most) return Texts.Labelled(TextId.BestProperty, Texts.Get(TextId.AllProperties));
        if (sorted.Count < 3 || sorted[0].Value == sorted[1].Value || sorted[1].Value != sorted[^1].Value) return "";

        var best = ((CTreeMainPropertiesType)sorted[0].Key).Name;
        return Texts.Get(TextId.PropertyAndOthers, best, Texts.Percent(sorted[0].Value), Texts.Percent(sorted[1].Value));
    }
}
