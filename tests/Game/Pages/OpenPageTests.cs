/*
 * Opens a page, lets something change elsewhere and compares the open page with a fresh visit.
 * Prepare first brings the player into a state in which the change will be visible and returns the
 * change as an action; ReturnWalk runs that action during its visit and finds the outdated texts.
 * FindOutdated drops those that the list of expected changes covers, and AssertUpToDate joins the
 * rest into one message. The tests differ in how they choose and open their pages.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Pages;

/// <summary>An open page shows at once what changes elsewhere: the same as when it is opened anew.</summary>
public sealed class OpenPageTests
{
    private const string Goods = "goods", MonthCard = "month card", NewDay = "new day", Language = "language";

    /// <summary>So long a page takes to load a new day.</summary>
    private const float Loading = 5;

    /// <summary>
    /// The number of test cases that share the panels. Each takes the indexes whose remainder is
    /// its part, so the parts in the test data must run from 0 to one less than this.
    /// </summary>
    private const int Games = 2;

    /// <summary>What may wait until the next visit: a page, a part of one or a part of all.</summary>
    private static readonly ExpectedChanges expected = new("OpenPages.txt");

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    [Theory]
    [InlineData(Goods, 0)]
    [InlineData(Goods, 1)]
    [InlineData(MonthCard, 0)]
    [InlineData(MonthCard, 1)]
    [InlineData(NewDay, 0)]
    [InlineData(NewDay, 1)]
    public void PanelsFollow(string change, int part)
    {
        using var game = new TestGame(PlayerStage.Veteran, NumberedTexts.Use);
        var walk = new ReturnWalk(game, PreparedPlayers.Open);

        // Nobody leaves a dialog open over night.
        var panels = PanelTable.All.Where(panel => change != NewDay || panel.Traits.HasFlag(PanelTraits.Screen))
            .Select(panel => panel.State).Except(PanelWalk.OfComboRuns).Order().Where((_, i) => i % Games == part);
        // The query is lazy: panels are prepared and visited one after another while
        // AssertUpToDate reads the results.
        AssertUpToDate(panels.SelectMany(panel => FindOutdated(game, walk, $"{panel}", panel, change)));
    }

    [Theory]
    [InlineData(Goods)]
    [InlineData(MonthCard)]
    [InlineData(NewDay)]
    public void EventPagesFollow(string change)
    {
        using var game = new TestGame(PlayerStage.Veteran, NumberedTexts.Use);
        var kind = OverallActivityType.None;
        // The walk opens whatever kind holds at that moment, so kind must be set before each
        // search.
        var walk = new ReturnWalk(game, bar => EventPageRecordTests.Open(game, kind, bar));
        // Has to stay lazy. Collecting the events first would skip all the weeks before the first
        // page is opened, and early events might have ended.
        AssertUpToDate(EventPages.InTurn(walk.SkipWeek).SelectMany(each =>
        {
            kind = each;
            return FindOutdated(game, walk, $"{kind}", GameState.OverallActivtyBar, change);
        }));
    }

    /// <summary>The player can open the settings over them.</summary>
    [Fact]
    public void HomeScreensFollowTheLanguage()
    {
        using var game = new TestGame(PlayerStage.Veteran, NumberedTexts.Use);
        var walk = new ReturnWalk(game, PreparedPlayers.Open);
        var screens = PanelTable.All.Where(HasSettings).Select(panel => panel.State).ToList();
        Assert.NotEmpty(screens);

        // The entrances lie over my world.
        screens.Add(GameState.FunctionEnterPanel);
        AssertUpToDate(screens.SelectMany(screen => FindOutdated(game, walk, $"{screen}", screen, Language)));

        // Looks for the button in the panel's template, so no panel has to be opened to choose the
        // screens.
        static bool HasSettings(PanelInfo panel) => Resources.Load<SceneObject>(panel.Template)!.FindDeep("SettingBtn") is not null;
    }

    private static void AssertUpToDate(IEnumerable<string> outdated)
    {
        var faults = string.Join('\n', outdated);
        Assert.True(faults == "", faults);
    }

    private static List<string> FindOutdated(TestGame game, ReturnWalk walk, string name, GameState panel, string change)
    {
        // Must come before the walk opens the page, or the page would not show the state from
        // which the change starts.
        var happen = Prepare(game, change);
        var outdated = walk.FindOutdated(name, panel, [], () =>
        {
            happen();
            return true;
        });
        return
        [
            .. from text in outdated
            where !expected.Covers(name, text.Name)
            select $"{name} does not follow ({change}): {text.Change}",
        ];
    }

    /// <summary>Takes from the player what then comes.</summary>
    private static Action Prepare(TestGame game, string change)
    {
        switch (change)
        {
            case Goods:
                // The copy keeps the old counts while the player's are set to 0. A player with 30
                // coins thus goes to 0 and back to 30 with the page open.
                var goods = Player.GoodsItems.Where(each => each.Value > 0).ToList();
                foreach (var (type, _) in goods) Player.SetGoods(type, 0);
                return () => goods.ForEach(each => Player.SetGoods(each.Key, each.Value));
            case MonthCard:
                // A card that ended yesterday makes the purchase a visible change.
                new StoredDate("MonthCardEndTimeStamp").Set(TimeManager.Now.AddDays(-1));
                return VipDataManager.Instance.BuyMonthCardSuccess;
            case Language:
                // Sets a known language first, so that the switch to French is a real change.
                LanguageManager.Instance.ChooseLanguage(LanguageType.English);
                return () => LanguageManager.Instance.ChooseLanguage(LanguageType.French);
            default:
                // Needs no preparation, but the page gets time to load the new day before it is
                // compared.
                return () =>
                {
                    TimeManager.Skip(TimeSpan.FromDays(1));
                    game.Settle(Loading);
                };
        }
    }
}
