/*
 * Follows the invitations in ordinary play: binding a friend's code, claiming its reward, sharing
 * the own code, and being greeted at home. The constructor starts the round and opens the page on
 * the tab for binding, so Enter can be used at once. Enter stops before the question is confirmed,
 * which lets a test check whether the question appeared at all. IsGreeted closes everything and
 * begins a new visit home, so it leaves the page that the constructor opened.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Invite;
using Brenvale.Game.Home;
using Brenvale.Game.Tests.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class InviteTests : ActivityTest
{
    public InviteTests()
    {
        StartRound(ActivityOpenStateType.Invite);
        Click("InviteEnter", "BindTab");
    }

    private static InviteManager Invite => InviteManager.Instance;

    /// <summary>
    /// The spaces around the code must not matter, and its task pays 500 coins a single time,
    /// however often the reward is asked for.
    /// </summary>
    [Fact]
    public void TheBuiltInFriendsCodePaysItsTaskOnce()
    {
        var coins = Player.GetGoods(GoodsType.Coin);
        Enter(" brenvale ");
        Click("YesBtnObj");
        Assert.True(Invite.IsRedPoint());
        var panel = Panel<InvitePanel>(GameState.InvitePanel);
        Assert.Equal((Texts.Get(TextId.InviteBoundTo, "Pip"), ""), (panel.BindTipText.Text, panel.HasBoundCodeText.Text));

        Click("Task1001/receiveBtnObj", "m_cancelBt");
        // Asks the manager directly for the reward that the button has just brought, so the
        // refusal does not depend on the button being gone.
        Invite.RequestReward(1001);
        Settle();

        Assert.Contains(Texts.Get(TextId.RewardAlreadyTaken), DialogText);
        Assert.Equal(coins + 500, Player.GetGoods(GoodsType.Coin));
        Assert.True(Player.GetIsUnlocked((PuzzleName)6476));
    }

    /// <summary>
    /// The two codes fail at different points: the own code is turned down before any question
    /// appears, the unknown one only after the player has confirmed it.
    /// </summary>
    [Fact]
    public void TheOwnCodeAndAnUnknownOneBindNothing()
    {
        Enter(Invite.GetShareCode());
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));

        Enter("x");
        Click("YesBtnObj");

        Assert.Contains(Texts.Get(TextId.InviteUnknownCode), DialogText);
        Assert.False(Invite.GetIsBind());
    }

    /// <param name="models">How many the player has built.</param>
    /// <param name="days">How long the player has been away before this visit.</param>
    [Theory]
    [InlineData(19, 0, true)]
    [InlineData(20, 29, false)]
    [InlineData(20, 30, true)]
    public void OnlyWhoeverIsNewOrWasAwayForAMonthCanBindACode(int models, int days, bool mayBind)
    {
        // Fewer than 20 models counts as new, and 30 days away counts as returned. So 19 models
        // pass at once, 20 models with 29 days fail, and 20 with 30 pass.
        Player.FirstWorldLevelCompleteCount = models;
        Player.SetLevelCompleteCount(models);
        Invite.SetIsNewPlayer(TimeSpan.FromDays(days).Ticks);
        Enter("brenvale");
        // A permitted code leads to the question, a refused one to a toast, and the two must not
        // appear together.
        Assert.Equal(mayBind, Ui.IsOpenPanel(GameState.CommonDialog));
        Assert.Equal(!mayBind, Ui.IsOpenPanel(GameState.ToastPrefab));
    }

    [Fact]
    public void AModelThatNoCodeCanBringAnyMoreBelongsToTheTimedDraw()
    {
        const PuzzleName Cottage = PuzzleName.MushroomHollowCottage, Lookout = PuzzleName.MushroomHollowLookout;
        // With 19 models built a code can still be bound, so the Cottage comes from the
        // invitations, but the Lookout never does. With 20 built, only a prize still waiting to be
        // claimed keeps the Cottage there; without one it moves to the draw.
        foreach (var (model, built, prizes, place) in new[]
        {
            (Cottage, 19, 0, TextId.InviteFriends), (Lookout, 19, 0, TextId.DailyDraw),
            (Cottage, 20, 1, TextId.InviteFriends), (Cottage, 20, 0, TextId.DailyDraw),
        })
        {
            Player.FirstWorldLevelCompleteCount = built;
            Player.SetLevelCompleteCount(built);
            Invite.GetActivityOpenStateData()!.redPoint = prizes;
            Assert.Equal(place, RouteTo(model).Name);
        }

        var draw = DailyTimeGachaManager.Instance;
        Own(GoodsType.DailyGachaTimeTicket, 1);
        // Picks a kit other than the one with the Cottage, so the draw offers that model only
        // later.
        draw.RequestPick(draw.TimeUpKitList.Find(kit => kit.themeId != (int)Kit.MushroomHollow)!.id, _ => { });
        Settle();
        Assert.True(RouteTo(Cottage).IsLater);

        static LevelRoute RouteTo(PuzzleName model) =>
            ActivityLevelRoutes.RouteOf(new LevelEntry(model, Player.GetLevelDataById(model)!.Value, null!))!;
    }

    [Fact]
    public void TheOwnCodeCanBeCopiedAndSharedInAMessage()
    {
        var (desktop, code) = (Game.App.Get<Device>().Desktop, Invite.GetShareCode());
        Click("InviteTab", "CopyBtn");
        Assert.Equal(code, desktop.Clipboard);

        // The toast of the copy has gone before.
        Game.App.Run(2);
        Assert.False(Ui.IsOpenPanel(GameState.ToastPrefab));
        Click("ShareBtn");
        Assert.True(Ui.IsOpenPanel(GameState.ToastPrefab));
        // Copying gives the bare code, sharing puts a text and a space before it.
        Assert.Matches($"^.+ {code}", desktop.Clipboard);
        Assert.Contains(KitsTest.EventsOf(Game.App), line => line.Contains("event_invite_share"));
    }

    [Fact]
    public void TheEndIsToldOnTheOpenPageAndLeadsHome()
    {
        // The page from the constructor is still open, so the end has to reach it without any
        // click.
        SkipTo(Invite.End!.Value.End.AddMinutes(1));
        Settle();
        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText);
        Click("YesBtnObj");
        Assert.False(Ui.IsOpenPanel(GameState.InvitePanel));
    }

    [Fact]
    public void TheLongestCodeThatCanBeTypedFitsTheQuestion()
    {
        Click("codeInputField");
        // Typed like a player would, not assigned to the field, so the field's own limit on length
        // applies. Of the 60 letters at least eight in a row must reach the question.
        Game.Hand.Type(new string('W', 60));
        Click("bindBtn");

        Assert.Contains("WWWWWWWW", DialogText);
    }

    [Fact]
    public void ItGreetsOnThreeDaysOnceTheSecondWorldIsOpen()
    {
        UserDataManager.Instance.SetInt(InviteManager.InvitePopHasShowTimeKey, 0, KeyStore.Account);
        // Before the second world is open there is no greeting, and this visit must not use up one
        // of the three.
        Assert.False(IsGreeted());

        Unlock(FunctionIdType.SecondWorld);
        List<bool> greetings = [];
        for (var day = 0; day < 4; day++)
        {
            // Two visits on each of four days: the first visit greets on days one to three, the
            // second never does, and day four stays silent.
            greetings.AddRange([IsGreeted(), IsGreeted()]);
            SkipTo(TimeManager.Now.AddDays(1));
        }

        Assert.Equal([true, false, true, false, true, false, false, false], greetings);
    }

    private bool IsGreeted()
    {
        // Starts as if the player had just come home. The page has to be closed first, or it would
        // be mistaken for a greeting.
        Ui.HideAllUI();
        HomeVisit.Begin();
        Ui.ShowUI(GameState.MyWorld);
        Settle(4);
        return Ui.IsOpenPanel(GameState.InvitePanel);
    }

    /// <summary>
    /// Leaves the question or the toast on the screen for the caller to check or confirm.
    /// </summary>
    private void Enter(string code)
    {
        Panel<InvitePanel>(GameState.InvitePanel).CodeInputField.Text = code;
        Click("bindBtn");
    }
}
