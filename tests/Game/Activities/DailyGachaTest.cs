using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Draws;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>A player in the first hour of a round of the daily gacha.</summary>
public abstract class DailyGachaTest : ActivityTest
{
    protected const GoodsType Ticket = GoodsType.DailyGacha_Ticket;

    protected DailyGachaTest() => StartRound(ActivityOpenStateType.DailyGacha);

    protected static DailyGachaManager Daily => DailyGachaManager.Instance;

    protected static DailyTimeGachaManager Timed => DailyTimeGachaManager.Instance;

    protected static int Tickets => Player.GetGoods(Ticket);

    protected bool CanTouch(string name) => Game.Hand.Sight.CanTouch(name);

    /// <summary>Opens the gacha from my world and takes its ten free tickets.</summary>
    protected void Enter()
    {
        Click("dailyGachaBtnObj", "CommonDialog/YesBtnObj");
        Settle(3);
    }

    /// <summary>Opens the details, checks the first kit and that the odds add up, and closes them.</summary>
    protected void ReadDetails(GameState state, Kit firstKit)
    {
        Click("DetailsBtn");
        var details = Panel<DrawDetailsPanel>(state).Owner;
        var titles = details.GetAllBelow<DrawDetailsSection>().Where(section => section.Owner.IsActive).Select(each => each.TitleText.Text);
        Assert.Contains(Texts.Get(Player.GetKitDataById(firstKit)!.Value.KitNameID), titles.First());

        Click("RulesTab");
        var odds = details.GetAllBelow<DrawOddsRow>().Where(row => row.Owner.IsActive).Select(row => row.PercentText.Text.TrimEnd('%'));
        Assert.Equal(100, odds.Sum(percent => double.Parse(percent, CultureInfo.InvariantCulture)), tolerance: 0.5);
        Game.Hand.Key(Key.Back);
        Settle();
    }

    /// <summary>Skips through the result screens and the prompts after them.</summary>
    /// <returns>Whether a character was presented whose pieces are complete.</returns>
    protected bool CloseResults()
    {
        string[] controls = ["m_cancelBt", "SkipOpeningBtn", "SkipObj", "ClickBg"];
        Assert.True(IsShowingResults());
        for (var turn = 0; turn < 100 && IsShowingResults(); turn++)
        {
            if (controls.FirstOrDefault(CanTouch) is { } control) Game.Hand.Click(control);
            Settle(0.5f);
        }

        Assert.False(IsShowingResults());
        var isPresented = Ui.IsOpenPanel(GameState.FortuneGetPlayerPanel);
        Ui.HideUI(GameState.FortuneGetPlayerPanel);
        return isPresented;

        static bool IsShowingResults() => Ui.IsOpenPanel(GameState.DailyGachaTenPanel) || Ui.IsOpenPanel(GameState.DailyGachaSinglePanel);
    }
}
