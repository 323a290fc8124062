using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The banner of one kit on the main screen: whether it is the wish, and what it still lacks.</summary>
public sealed class GachaBodyInfoController : Component
{
    public SceneObject WishTag = null!;
    public Text ActivityTimeText = null!;
    public GachaPoolSlot PoolSlot = null!;

    /// <summary>Stands in for the pool of a kit whose turn has not come.</summary>
    public SceneObject IdleObj = null!;

    public Kit Kit => Get<GachaKitView>()!.Kit;

    public void Show(GachaConfigData state)
    {
        var gacha = GachaManager.Instance;
        WishTag.SetActive(Kit == gacha.WishedKit);
        ActivityTimeText.Text = FormattableString.Invariant($"{gacha.FirstDay:yyyy.MM.dd}-{gacha.LastDay:yyyy.MM.dd}");
        var pool = state.gachaLess.Where(entry => entry.kitId == (int)Kit).OrderBy(entry => entry.type).ToList();
        PoolSlot.ShowCopies(pool, (slot, entry) => slot.Show(entry));
        IdleObj.SetActive(pool.Count == 0);
    }
}
