using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>Lists the kits that can be picked for the time-limited gacha.</summary>
public sealed class DailyTimeGachaPickPanel : Component
{
    public DailyTimeGachaPickItem ItemPrefab = null!;

    private static DailyTimeGachaManager Timed => DailyTimeGachaManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    protected override void OnStart()
    {
        InitPickKitItemList();

        // A known state may be of the last round, and lack this round's free time ticket.
        Timed.RequestState(InitPickKitItemList, showLoading: Timed.Data is null);
    }

    private void InitPickKitItemList()
    {
        if (!IsDestroyed) ItemPrefab.ShowCopies(Timed.TimeUpKitList, (item, entry) => item.InitItemInfo(entry));
    }

    private void OnHelpBtnCallBack() => Ui.Show<TheRulePanel>(GameState.TheRulePanel, UIGroup.SECOND)
        .OrNone()?.Init(Texts.Get(TextId.HowToPlay), Texts.Get(TextId.TimedDrawHelp), true, true);

    private void OnAddTicketBtnCallBack() => TimeTicketHowToGetDialog.Show();

    private void OnCloseBtnCallBack() => DailyGachaRoutes.BackToDaily(GameState.DailyTimeGachaPickPanel);
}
