/*
 * Supplies the time-limited gacha's data and panel states to the shared DailyDrawScreen, whose
 * hooks it overrides. Loading, reloading and closing the results all end in Greet, which checks
 * again whether the activity still runs and shows either the character prompt or the end notice.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The main screen of the time-limited gacha, which has no free draws.</summary>
public sealed class DailyTimeGachaPanel : DailyDrawScreen
{
    public Text TimeLeftText = null!;

    protected override IDailyDraw Gacha => Timed;

    protected override GameState State => GameState.DailyTimeGachaPanel;

    protected override GameState DetailsPanel => GameState.DailyTimeGachaDetailsPanel;

    protected override void ShowKits()
    {
        Carousel.Featured.InitData(Timed.TimeUpCurKit, Timed.TimeCharId);
        Carousel.Featured.ShowAsFeatured(Timed.Period);
        Carousel.Show(Timed.IsRunning, firstRegular: 0);
    }

    protected override void ShowState()
    {
        ShowShopButton(Timed.IsShopShown, Timed.IsShopNew);
        // The formatter covers the end as well: at zero seconds or below, the label reads that the
        // activity has ended.
        Countdown.Show(TimeLeftText, Timed.Period.End,
            seconds => seconds > 0 ? U2TimeUtils.CommonTimeFormat(seconds) : Texts.Get(TextId.KitActivityEnded));
    }

    protected override void OnLoaded()
    {
        // The carousel is filled only during the activity; after its end, Greet alone answers.
        if (Timed.IsRunning) ShowKits();
        Greet();
    }

    protected override void OnReloaded() => OnLoaded();

    protected override void OnResultsClosed(DrawType type) => Greet();

    protected override void OnCloseBtnCallBack() => DailyGachaRoutes.BackToDaily(State);

    private void Greet()
    {
        if (Timed.IsRunning) ShowGetPlayerPanel();
        else Timed.ShowEnded();
    }
}
