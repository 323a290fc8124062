/*
 * Finds the properties that share the highest percent and words them as names, a picture and a
 * reason.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>Says in words whose characters fit a scored level best, and why.</summary>
public sealed class FittingCharacters : Component
{
    private const int MostNames = 3;

    public Image Picture = null!;
    public Text Best = null!;
    public Text Reason = null!;

    public void Show(IReadOnlyDictionary<int, int> shares)
    {
        // Without shares this gives 0, where Max alone would throw.
        var highest = shares.Values.DefaultIfEmpty().Max();
        var best = shares.Where(share => share.Value == highest).Select(share => (CTreeMainPropertiesType)share.Key).ToList();
        Picture.Sprite = best.FirstOrDefault().Picture;
        var names = best.Count > MostNames ? Texts.Get(TextId.AllProperties) : Texts.List(best.Select(each => each.Name));
        Best.Text = Texts.Get(TextId.FitsBest, names);
        // The order of the cases matters. Shares of 150, 100 and 100 have one best of three, so
        // the others count too; four equal ones exceed MostNames; up to three equal ones are named
        // as the only ones.
        Reason.Text = Texts.Get(best.Count < shares.Count ? TextId.FitsAndCountsMore
            : best.Count > MostNames ? TextId.AllFitAlike
            : TextId.OnlyTheseFit);
    }
}
