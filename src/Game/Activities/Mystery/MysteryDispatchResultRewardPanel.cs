/*
 * Shows the rewards of a dispatch and, on the first tap, flies them to their counters before
 * closing. Init must deliver a MysteryDispatchData, which OnStart spreads over copies of Line.
 * OnTap picks the kinds that have a flight and hands Close to the animation; with none it closes
 * directly. Closing also raises the manager's BattleClosed.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>What the tasks have paid, a line for each. A tap flies it to its counters.</summary>
public sealed class MysteryDispatchResultRewardPanel : DataPanelBase
{
    private MysteryDispatchData result = null!;
    private bool isClosing;

    public MysteryDispatchResultRewardLineItem Line = null!;
    public List<GoodsCounter> Counters = [];

    public override void Init(object? data) => result = (MysteryDispatchData)data!;

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        HomeUi.PlaySound("reward");
        Line.ShowCopies(result.secretRewards, (line, reward) => line.Init(result.secretId, reward));
    }

    private static CommonAnimationType? FlightOf(GoodsType goods) => goods switch
    {
        GoodsType.Charactor_UpLevel => CommonAnimationType.RoleBag,
        GoodsType.Charactor_UpStar => CommonAnimationType.Charactor_UpStar,
        GoodsType.MysteryToken => CommonAnimationType.Secret,
        _ => null,
    };

    private void OnTap()
    {
        if (isClosing) return;

        isClosing = true;
        // Distinct gives one flight per kind: items of kinds A, A, B yield two entries. Both lists
        // below are built from paid, so a flight and its target share an index.
        var paid = result.secretRewards.SelectMany(reward => reward.rewardList).Select(item => (GoodsType)item.itemId)
            .Where(goods => FlightOf(goods) is not null).Distinct().ToList();
        if (paid.Count == 0) Close();
        else
            UIManager.Instance.ShowAnimation(
                [.. paid.Select(goods => FlightOf(goods)!.Value)], [.. paid.Select(PlaceOf)], UIGroup.SECOND, Close);
    }

    private Vector3 PlaceOf(GoodsType goods) => Counters.Find(counter => counter.Goods == goods).OrNone()?.Icon.Owner.Position ?? default;

    /// <summary>Called for each kind that has arrived.</summary>
    private void Close()
    {
        // Later arrivals find the panel gone and stop here, so BattleClosed is not raised again
        // for them.
        if (this == null || !UIManager.Instance.IsOpenPanel(GameState.MysteryDispatchResultRewardPanel)) return;

        HomeUi.Close(GameState.MysteryDispatchResultRewardPanel);
        MysteryManager.Instance.NoteBattlePanelClosed();
    }
}
