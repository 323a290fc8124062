/*
 * Show fills one row from a config entry: the places as a rosette and text, and the goods parsed
 * from its reward string.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>The reward for some places. The first three have a rosette.</summary>
public sealed class ChampionshipsRankRewardItem : Component
{
    public Text RankNoText = null!;
    public Image Rosette = null!;
    public List<Sprite> Rosettes = [];
    public ExplainedReward Reward = null!;

    public void Show(ChampionshipsRankConfigData places, Action<SceneObject, GoodsType> explain)
    {
        // Only a single number can earn a rosette: "1" takes Rosettes[0], while "4-10" does not
        // parse and a place past the list finds none.
        var medal = int.TryParse(places.rank, out var place) ? Rosettes.ElementAtOrDefault(place - 1) : null;
        Rosette.Owner.SetActive(medal != null);
        if (medal != null) Rosette.Sprite = medal;
        RankNoText.Text = places.rank.Replace('-', '–');
        Reward.ShowCopies(
            IntPairs.Parse(places.reward, separator: '_'),
            (cell, goods) => cell.Show(new CBagItem { itemId = goods.Key, itemNum = goods.Value }, explain));
    }
}
