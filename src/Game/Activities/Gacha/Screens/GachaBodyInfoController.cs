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

    /// <summary>Replaces the pool of a kit that is complete, or whose turn has not come.</summary>
    public Text IdleText = null!;

    public Kit Kit => Get<GachaKitView>()!.Kit;

    public void Show(GachaConfigData state)
    {
        var gacha = GachaManager.Instance;
        WishTag.SetActive(Kit == gacha.WishedKit);
        ActivityTimeText.Text = gacha.GetActivityDateStr();
        var pool = state.gachaLess.Where(entry => entry.kitId == (int)Kit).OrderBy(entry => entry.type).ToList();
        PoolSlot.ShowCopies(pool, (slot, entry) => slot.Show(entry));
        IdleText.Owner.SetActive(pool.Count == 0);

        // The wished kit is served first, so without a pool it is complete.
        IdleText.Text = Texts.Get(state.gachaLess.Count == 0 || Kit == gacha.WishedKit ? TextId.GachaKitComplete : TextId.GachaKitWaits);
    }
}
