/*
 * Hands notices to BroadCastManager and checks which one its panel shows as the app runs on.
 * Notices queue up as a rule, but while a level finishes itself a new one replaces the one on
 * screen. A pause, an unsuitable screen or Forget changes which one comes next. Shown looks into
 * the open panel, so it needs a notice on screen.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Tests.Ui;

public sealed class NoticeTests : IDisposable
{
    /// <summary>
    /// Seconds after which a notice has surely made way for the next one.
    /// </summary>
    private const float WholeNotice = 2.2f;
    private readonly TestGame game = new();

    private static BroadCastManager Notices => BroadCastManager.Instance;

    private static UIManager Panels => UIManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void NoticesRunOneAfterAnotherAndFillTheirBars()
    {
        var filled = new List<string>();
        Notices.BroadCast(Notice("first", () => filled.Add("first")));
        Notices.BroadCast(Notice("second", () => filled.Add("second")));
        game.App.Run(1);
        // The bar has reached the 0.5 that Notice sets as its target.
        Assert.Equal(("first", 0.5f), (Shown("title").Get<Text>()!.Text, Shown("Fill").Get<Image>()!.FillAmount));
        Panels.ShowUI(GameState.StorePanel);
        Assert.Equal(["first"], filled);

        // The first notice has now had 3.2 seconds in all, so the second is up; another 2.2
        // seconds end that one too.
        game.App.Run(WholeNotice);
        Assert.Equal("second", Shown("title").Get<Text>()!.Text);
        game.App.Run(WholeNotice);
        Assert.False(Notices.IsBroadCasting);
        Assert.Equal(["first", "second"], filled);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void ALevelThatFinishesItselfReplacesNoticesAndNoneGetsStuck()
    {
        PuzzleManager.Instance.Auto.StartByShare(100, isAutoFinish: true);
        for (var i = 1; i <= 5; i++)
        {
            // Runs of 0.1 to 0.5 seconds are too short for a notice to end by itself, so each
            // title seen here has replaced the one before.
            Notices.BroadCast(Notice($"{i}"));
            game.App.Run(0.1f * i);
            Assert.Equal($"{i}", Shown("title").Get<Text>()!.Text);
            Assert.Single(App.Current.World.FindComponents<BroadCastPanel>());
        }

        game.App.Run(WholeNotice);
        Assert.False(Notices.IsBroadCasting);
    }

    [Fact]
    public void AfterAPauseANoticeWaitsForAScreenThatSuitsIt()
    {
        Notices.BroadCast(Notice("first"));
        Notices.BroadCast(Notice("second"));
        // Takes the first notice away, and the second must not appear over the gacha page, but
        // only once the settings are open.
        Notices.HideCurBroadUI();
        Panels.ShowUI(GameState.GachaPanel);
        Assert.False(Notices.IsBroadCasting);
        Panels.ShowUI(GameState.Setting);
        game.App.Frames();
        Assert.Equal("second", Shown("title").Get<Text>()!.Text);
    }

    [Theory]
    [InlineData(BroadCastType.Combos, typeof(CombosPopTextMovePanel))]
    [InlineData(BroadCastType.SecondWorld, typeof(TextMovePanel))]
    public void APraiseTextComesFromItsPoolAndMakesWayForTheNextNotice(BroadCastType type, Type view)
    {
        Notices.BroadCast(new BroadCastCombosData { Type = type, DurationTime = 0.5f });
        Notices.BroadCast(Notice("next"));
        // The second notice still waits here; it shows after the praise text's 0.5 seconds are
        // over.
        Assert.IsType(view, Panels.GetObjByGameState(GameState.BroadCastPanel)!.GetBelow<PoolObject>());

        game.App.Run(1);

        Assert.Equal("next", Shown("title").Get<Text>()!.Text);
    }

    [Fact]
    public void ForgettingTheNoticesOfARunLeavesTheOthers()
    {
        Notices.BroadCast(Notice("first"));
        Notices.BroadCast(new BroadCastCombosData { Type = BroadCastType.Combos, DurationTime = 0.5f });
        Notices.BroadCast(Notice("last"));
        // Forgets the praise text while it still waits behind the first notice, so that "last"
        // follows directly.
        Notices.Forget(BroadCastType.Combos);
        game.App.Run(WholeNotice);
        Assert.Equal("last", Shown("title").Get<Text>()!.Text);
    }

    [Fact]
    public void ANoticeOfAnUnknownKindMakesWayForTheNext()
    {
        Notices.BroadCast(new BroadCastCombosData { Type = (BroadCastType)99, DurationTime = 0.5f });
        Notices.BroadCast(Notice("next"));
        // Less than the 0.5 seconds the unknown notice asks for, so it must be skipped and not
        // merely run out.
        game.App.Run(0.2f);
        Assert.Equal("next", Shown("title").Get<Text>()!.Text);
    }

    private static BroadCastAccumulativePayData Notice(string title, Action? onFilled = null) =>
        new() { Title = title, TargetProgress = 0.5f, FinishCallBack = onFilled };

    private static SceneObject Shown(string name) => Panels.GetObjByGameState(GameState.BroadCastPanel)!.FindDeep(name)!;
}
