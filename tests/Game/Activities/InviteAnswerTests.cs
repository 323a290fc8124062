/*
 * Gives the invitation page answers that ordinary play seldom meets and checks its dialogs, red
 * dots, entrance and event log. BadLine makes a request fail in a chosen way, while Answer
 * supplies a whole reply to one message. TasksWith builds the reply for the page's task list, and
 * Bind enters a code and confirms it. The constructor only starts the round, so each test opens
 * the page itself, after its faults or player data are prepared where the page needs them.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Invite;
using Brenvale.Game.Tests.Kits;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>What the invitations say when the server answers otherwise than usual.</summary>
public sealed class InviteAnswerTests : ActivityTest
{
    public InviteAnswerTests() => StartRound(ActivityOpenStateType.Invite);

    private static InviteManager Invite => InviteManager.Instance;

    [Fact]
    public void ARefusedCodeIsExplainedAndTheEndLeadsHome()
    {
        Click("InviteEnter", "BindTab");
        // Stays in force to the end of the test; the loop only changes its code.
        using var line = new BadLine(Game.App);
        // Ended has to stay last: confirming its dialog closes the page and removes the entrance,
        // and Bind needs the page open.
        foreach (var (code, text) in new[]
        {
            (InviteCode.AlreadyBound, TextId.InviteAlreadyBound), (InviteCode.OwnCode, TextId.InviteOwnCode),
            (InviteCode.Mutual, TextId.InviteMutual), (InviteCode.NotAllowed, TextId.InviteNotAllowed),
            (InviteCode.Ended, TextId.ActivityEnded),
        })
        {
            (line.Code, line.Fault) = (code, LineFault.Refusal);
            Bind();
            Assert.Contains(Texts.Get(text), DialogText);
            Click("YesBtnObj");
        }

        Assert.Equal((false, false), (Ui.IsOpenPanel(GameState.InvitePanel), Game.Hand.Sight.CanTouch("InviteEnter")));
    }

    /// <summary>
    /// The server reports the code as bound already. The page must take over the friend's name from
    /// that answer, yet write no binding to the event log.
    /// </summary>
    [Fact]
    public void ACodeThatAnotherDeviceHasBoundIsShownWithoutCountingAgain()
    {
        Click("InviteEnter", "BindTab");
        using (new BadLine(Game.App) { Fault = LineFault.DoneBefore }) Bind();
        Assert.Contains(Texts.Get(TextId.InviteAlreadyBound), DialogText);
        Assert.Equal(Texts.Get(TextId.InviteBoundTo, "Pip"), Panel<InvitePanel>(GameState.InvitePanel).BindTipText.Text);
        Assert.DoesNotContain(KitsTest.EventsOf(Game.App), line => line.Contains("event_invite_bind"));
    }

    /// <param name="models">How many the player has built.</param>
    /// <param name="days">How long the player has been away before this visit.</param>
    /// <param name="kind">What the event log calls such a player.</param>
    [Theory]
    [InlineData(19, 0, 1)]
    [InlineData(20, 30, 2)]
    [InlineData(19, 30, 3)]
    public void TheEventLogTellsNewPlayersFromThoseWhoReturn(int models, int days, int kind)
    {
        // Fewer than 20 models makes a new player, 30 days away a returning one. So 19 models and
        // 0 days give 1, 20 and 30 give 2, and 19 with 30, where both hold, gives 3.
        Player.SetLevelCompleteCount(models);
        Invite.SetIsNewPlayer(TimeSpan.FromDays(days).Ticks);
        Click("InviteEnter", "BindTab");
        Bind();
        // The space after the number keeps type=1 from matching a longer number such as type=10.
        Assert.Contains(KitsTest.EventsOf(Game.App), line => line.Contains($"event_invite_bind type={kind} "));
    }

    [Fact]
    public void ARewardForInvitedFriendsHasDotsUntilItIsTaken()
    {
        var task = new InviteTaskData { id = 2, isReceive = InviteTaskData.CanClaim, languageId = TextId.InviteCount };
        Answer(NetMessageId.INVITE_GET_TASK_REWARD_LIST, TasksWith(ActivityOpenStateEnum.Started, task), () => Click("InviteEnter"));
        var panel = Panel<InvitePanel>(GameState.InvitePanel);
        // The dot belongs to the tab with the invited friends; the tab for binding a code has
        // nothing to claim.
        Assert.Equal((true, false, true), (panel.InviteRedObj.ActiveSelf, panel.BindRedObj.ActiveSelf, Invite.IsRedPoint()));
        Assert.Equal(Texts.Get(TextId.InviteCount, 3), panel.InviteUserText.Text);

        // Their number is reported once.
        Answer(NetMessageId.INVITE_GET_TASK_REWARD_LIST, TasksWith(ActivityOpenStateEnum.Started, task), () =>
        {
            Invite.RequestTasks();
            Settle();
        });
        Assert.Single(KitsTest.EventsOf(Game.App), line => line.Contains("asset_invite=3"));

        // The reply carries the id of the task above, by which the page can tell whose reward was
        // taken.
        var reward = new ResGetInviteData([new() { itemId = (int)GoodsType.Coin, itemNum = 70 }], [], 0, task.id);
        Answer(NetMessageId.INVITE_GET_REWARD, reward, () => Click("receiveBtnObj"));
        Assert.Equal((false, false), (panel.InviteRedObj.ActiveSelf, Invite.IsRedPoint()));
        Assert.False(Game.Hand.Sight.CanTouch("receiveBtnObj"));
    }

    [Fact]
    public void ItGreetsOnceADay()
    {
        UserDataManager.Instance.SetInt(InviteManager.InvitePopHasShowTimeKey, 0, KeyStore.Account);
        Unlock(FunctionIdType.SecondWorld);
        var greeting = PopupWindowManager.Instance.Offers[GameState.InvitePanel];
        // The tuple is evaluated from left to right, so the first call shows the greeting and the
        // second, on the same day, is refused.
        Assert.Equal((true, false), (greeting.TryShow(), greeting.TryShow()));
    }

    [Fact]
    public void ARoundThatIsOverWhenItsPageOpensLeadsHome()
    {
        Answer(NetMessageId.INVITE_GET_TASK_REWARD_LIST, TasksWith(ActivityOpenStateEnum.Ended), () => Click("InviteEnter"));
        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText);
        Click("YesBtnObj");
        Assert.Equal((false, false), (Ui.IsOpenPanel(GameState.InvitePanel), Game.Hand.Sight.CanTouch("InviteEnter")));

        // A code that was being typed is no longer bound.
        Invite.RequestBindCode("brenvale");
        Settle();
        Assert.False(Invite.GetIsBind());
    }

    [Theory]
    [InlineData("2.0.0", true)]
    [InlineData("2.0.1", false)]
    public void ItsEntranceIsOnlyForVersionsBeforeTheLimit(string version, bool isShown)
    {
        Game.App.Get<Device>().AppVersion = version;
        // The limit itself is excluded: with this value, version 2.0.0 still has the entrance and
        // 2.0.1 no longer does.
        Invite.GetActivityOpenStateData()!.version = 2010;
        // The data was changed by hand, so the entrance has to be told to look at it again.
        Invite.EntranceChanged.Raise();
        Settle();
        Assert.Equal(isShown, Game.Hand.Sight.CanTouch("InviteEnter"));
    }

    /// <summary>
    /// Each reply reports 3 invited friends and the share code ABCD; only the state and the tasks
    /// vary. Without tasks the list is empty, not null.
    /// </summary>
    private static ResInviteTaskData TasksWith(ActivityOpenStateEnum state, params List<InviteTaskData> tasks) =>
        new(tasks, [], 0, 3, "", "ABCD", (int)state, 0, 0, 0);

    /// <summary>
    /// Also answers the question that follows the button, so the request is really sent. The page
    /// must be open on the tab for binding.
    /// </summary>
    private void Bind()
    {
        Panel<InvitePanel>(GameState.InvitePanel).CodeInputField.Text = "brenvale";
        Click("bindBtn", "YesBtnObj");
    }
}
