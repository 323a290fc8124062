/*
 * Shows five kinds of fragment in a fixed order, each with the number in the reward storage. The
 * panel keeps no counts of its own: OnStart draws them once, and each of three manager events
 * draws them anew through Refresh.
 */
using System.Collections.Immutable;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The fragments that the player has collected, above the tower's tab.</summary>
public sealed class FortuneActivityTopPanel : Component
{
    /// <summary>
    /// The order here is the order of the copies on screen.
    /// </summary>
    private static readonly ImmutableArray<int> fragments =
    [
        (int)FragmentType.Fortune_Cmn1_SilverCoin, (int)FragmentType.Fortune_Cmn2_Stamp, (int)FragmentType.Fortune_Cmn3_Balloon,
        (int)FragmentType.Fortune_Special_Frag, (int)FragmentType.Fortune_Special_RareFrag,
    ];

    public FortuneItemView Fragment = null!;

    private static FortuneManager Tower => FortuneManager.Instance;

    protected override void OnStart()
    {
        Refresh();
        this.Listen(Tower.OnTurnReward, Refresh);
        this.Listen(Tower.CoinsExchanged, Refresh);
        this.Listen(FortuneManager.Instance.LevelUnlocked, Refresh);
    }

    private void Refresh()
    {
        // The storage may have no entry for a fragment; it is then shown with 0 instead of being
        // left out.
        var storage = Tower.GetRewardStorage();
        Fragment.ShowCopies(fragments, (view, id) => view.Show(new(id, storage.GetValueOrDefault(id))));
    }
}
