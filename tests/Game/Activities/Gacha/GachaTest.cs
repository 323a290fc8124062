/*
 * Gives the gacha tests their starting point and shared steps. The constructor starts a round,
 * Enter goes through the wish to the draw screen, and draws are then made either by clicking,
 * followed by CloseResults, or unseen by DrawUnseen.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>A player in my world, in the first hour of a round of the gacha.</summary>
public abstract class GachaTest : ActivityTest
{
    protected const GoodsType Ticket = GoodsType.GaCha_Wish_1;
    protected const string Yes = "YesBtnObj";

    protected GachaTest() => StartRound(ActivityOpenStateType.Gacha);

    protected static GachaManager Gacha => GachaManager.Instance;

    protected static GachaConfigData State => Gacha.Config!;

    /// <summary>
    /// Takes the first active text of that name in any panel and throws if there is none.
    /// </summary>
    protected static string TextOf(string name) =>
        Ui.PanelsByState.Values.SelectMany(panel => panel.GetAllBelow<Text>())
            .First(text => text.Name == name && text.Owner.ActiveSelf).Text;

    protected bool Sees(string name) => Game.Hand.Sight.CanTouch(name);

    protected void Enter(int wish = 0) => Click("GachaEnter", $"WishBtn{wish}", Yes);

    /// <summary>Skips and closes all that a draw shows, and answers the counts of its progress screens, without their captions.</summary>
    protected List<string> CloseResults()
    {
        List<string> counts = [];
        GameState[] results = [GameState.GachaSinglePanel, GameState.GachaTenPanel, GameState.GachaGiftSinglePanel];
        Assert.Contains(results, Ui.IsOpenPanel);
        // The limit of 100 turns makes a screen that never closes fail the check below instead of
        // hanging the test.
        for (var turn = 0; turn < 100 && results.Any(Ui.IsOpenPanel); turn++)
        {
            // The count is the last word of the caption, such as "3/5". It is read before the
            // click that closes its screen.
            if (Sees("m_cancelBt")) counts.Add(TextOf("SliderText").Split(' ')[^1]);
            if (Array.Find(["m_cancelBt", "SkipOpeningBtn", "SkipObj", "BgButton"], Sees) is { } button) Game.Hand.Click(button);
            Settle(0.5f);
        }

        Assert.DoesNotContain(results, Ui.IsOpenPanel);
        Settle();
        return counts;
    }

    /// <summary>Draws ten without any screen.</summary>
    protected void DrawUnseen(int times = 1)
    {
        var flow = new DrawFlow<GachaConfigData>(Gacha, _ => { });
        for (var draw = 0; draw < times; draw++)
        {
            flow.Draw(DrawType.Ten, false, (_, _) => { });
            Game.App.RunUntil(() => !flow.IsDrawing);
        }

        // The flow bypasses the screens, so the state is loaded again for them to show the result.
        Gacha.Load();
        Settle();
    }
}
