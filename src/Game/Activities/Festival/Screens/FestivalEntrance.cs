/*
 * Ties the festival's entrance to FestivalManager, which answers whether it is open and has a red
 * point. A tap picks a tab and hands it to the manager to open.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The way into the festival: to the tab where something waits, else to the first one that is open.</summary>
public sealed class FestivalEntrance : FeatureEntrance
{
    internal const int Models = 13;

    protected override GameState Panel => GameState.FestivalMainPanel;

    protected override bool IsOpen => Festival.IsActivated();

    protected override int ModelsNeeded => Models;

    protected override bool HasRedPoint => Festival.IsShowRedPoint();

    private static FestivalManager Festival => FestivalManager.Instance;

    private static bool IsOnlySecondTabWaiting => !Festival.GetIsShowFestivalRedPoint() && Festival.GetIsShowLimitedRebateRedPoint();

    public override void OnEnterClick()
    {
        // The second tab wins only if it alone has something waiting, or if the first is not
        // shown. With red points on both, the first opens.
        var isSecond = IsOnlySecondTabWaiting || !Festival.IsFirstTabShown;
        Festival.ShowFestivalUIByType(isSecond ? FestivalUIType.Rebate : FestivalUIType.Festival);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        this.Listen(Festival.EntranceChanged, OnRefresh);
    }
}
