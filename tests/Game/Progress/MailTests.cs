/*
 * Takes mails from the server to the mailbox and checks how they are shown, claimed, deleted and
 * booked. Most tests replace the welcome mails by a fixed set of four through UseMails, then act
 * by clicks or by direct calls to the manager. Claims change the mails' state on the server and
 * the player's goods together, so several tests compare both, some again after a restart. The game
 * is shared by the helpers and is disposed after each test.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Progress;

public sealed class MailTests : IDisposable
{
    /// <summary>
    /// Each mail stands for a case: 11 has a link and a reward, 12 repairs a balance, 13 has no
    /// reward, and 14 carries a list with damaged parts. Counts come as numbers or as text. Mail 14
    /// has both items and itemsList, and its 9 coins under items are not paid.
    /// </summary>
    private const string Mails = """
        [{ "id": 11, "message": { "type": 2, "messageTitle": "Link", "messageTargetUrl": "https://example.org",
           "autoPop": 1, "popWeight": 0, "items": { "item_2": 40 } } },
         { "id": 12, "message": { "type": 4, "messageTitle": "Repair", "items": { "item_1": "500" } } },
         { "id": 13, "message": { "type": 1, "messageTitle": "Notice", "autoPop": 1 } },
         { "id": 14, "message": { "type": 3, "messageTitle": "Gifts", "items": { "item_2": 9 },
           "itemsList": [{ "bren_coin": "300" }, { "char_1": 0 }, { "item_3": -5 }, { "item_4": 2147483647 },
             { "WorkShopRewardStorage": "lost" }, { "FortuneRewardStorage": "7_2,3_4,3_3" }] } }]
        """;

    private readonly TestGame game = new(PlayerStage.FirstCity);

    // The player's world is still loading when the landing is over, and its pop-ups come after that.
    public MailTests()
    {
        game.App.RunUntil(() => !UIManager.Instance.IsOpenPanel(GameState.Loading));
        game.App.Run(3);
    }

    private static MessageCenterManager Manager => MessageCenterManager.Instance;

    private static int Coins => Count(GoodsType.Coin);

    private MessageCenterPanel Panel => game.App.World.FindComponent<MessageCenterPanel>()!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheWelcomeMailPaysOnceAndTheEntranceGoesWithTheLastMail()
    {
        var (coins, tips) = (Coins, Count(GoodsType.Tip));
        // The first mail is claimed and then deleted. The second is only read, which is enough for
        // the button that deletes all to take it, and with it goes the entrance.
        Click("MailEnter", "MessageTitle", "operateBtn");
        CloseNotice();
        Click("deleteBtn");
        CloseNotice();
        Click("MessageTitle", "MessageContent/CloseBtn", "DeleteAllBtn");
        CloseNotice();
        Click("Mailbox/CloseBtn");
        Assert.False(game.Hand.Sight.CanTouch("MailEnter"));

        game.Restart();
        Assert.False(Manager.IsShowMessageCenterFlag());
        // The restart would bring back a mail whose deletion was not booked, or pay the 300 coins
        // and 3 tips again.
        Assert.Equal((coins + 300, tips + 3), (Coins, Count(GoodsType.Tip)));
    }

    [Fact]
    public void EachStartShowsOneNewMailOfWhichTheWeightiestComesFirst()
    {
        UseMails();
        // Only mails 13 and 11 have autoPop, so two starts use them up. The notice has no
        // popWeight and still comes before the link, whose weight is 0.
        foreach (var title in new[] { "Notice", "Link" })
        {
            Assert.True(Manager.TryShowPopUp());
            game.App.Run(1);
            Assert.Equal(title, Panel.MessageContent.Title.Text);
            // A second call in the same start must show nothing, even while another mail is
            // waiting.
            Assert.False(Manager.TryShowPopUp());

            // As at the next start.
            Manager.RequestAgain();
            game.App.RunUntilIdle();
        }

        // By then both are read, but the link's reward is not claimed.
        Assert.False(Manager.TryShowPopUp());
        Assert.Equal([13], Manager.GetShowMessage().Where(mail => mail.IsCanAutoRemove()).Select(mail => mail.Id));
    }

    [Fact]
    public void AnOpenedLinkDoesNotOfferItsRewardAgain()
    {
        var coins = Coins;
        UseMails();
        // The reward is claimed before the link is opened. Mail 11 then has nothing left to give
        // and may be removed, while 14 is still to be claimed.
        Click("MailEnter", "MessageTitle", "operateBtn");
        CloseNotice();
        Click("linkBtn", "MessageContent/CloseBtn");
        Assert.Equal(["https://example.org/"], ((HeadlessDesktop)game.App.Get<Device>().Desktop).Opened.Select(page => page.AbsoluteUri));

        Assert.Equal(coins + 40, Coins);
        Assert.Equal([14], Manager.GetShowMessage().Where(mail => mail.IsCanAutoGetReward()).Select(mail => mail.Id));
        Assert.Equal([11], Manager.GetShowMessage().Where(mail => mail.IsCanAutoRemove()).Select(mail => mail.Id));
    }

    [Fact]
    public void ALetterOpensAtItsFirstLine()
    {
        UseMails();
        Click("MailEnter");
        // 80 lines are more than the panel can show at once, so the letter can be scrolled.
        // Position 1 is its top and 0 its end.
        var letter = new MessageItem { Id = 99, MessageContent = string.Concat(Enumerable.Repeat("A line of a long letter.\n", 80)) };
        for (var time = 0; time < 2; time++)
        {
            // The second round opens the same letter after it was read to the end, and it must
            // start at the top again.
            Panel.OpenMessage(letter);
            game.App.Run(0.2f);
            Assert.Equal(1, Panel.MessageContent.Letter.VerticalPosition, 0.01f);

            // The player reads it to its end.
            Panel.MessageContent.Letter.VerticalPosition = 0;
        }
    }

    [Fact]
    public void DeletingAllKeepsWhatIsNotClaimed()
    {
        UseMails();
        // All four are marked as read, so the unclaimed reward is the only thing that keeps 11, 12
        // and 14. Mail 13 has none and goes.
        Manager.GetShowMessage().ForEach(mail => mail.MarkOpened());
        Click("MailEnter", "DeleteAllBtn", "YesBtnObj");
        Assert.Equal([11, 12, 14], Manager.GetShowMessage().Select(mail => mail.Id));
    }

    [Fact]
    public void ClaimingAllGrantsWhatTheServerBooksAndLeavesRepairs()
    {
        var (coins, tips, diamonds) = (Coins, Count(GoodsType.Tip), Count(GoodsType.Diamond));
        UseMails();
        Click("MailEnter", "GetAllBtn");
        var tiles = Panel.AllRewards.GetAllBelow<MessageRewardController>()
            .Select(tile => $"{tile.Count.Text} {tile.Icon.Sprite?.Name}").ToList();
        Assert.Equal(["×40 icon_coin.png", "×300 icon_coin.png", "×1 person"], tiles.Take(3));
        Assert.Equal(["×1 gift", "×7 gift"], tiles.TakeLast(2));
        Click("AllRewards/ConfirmBtn");
        // The goods are checked twice: first as the client granted them, then after the restart as
        // they were kept.
        Check();
        game.Restart();
        Check();

        void Check()
        {
            // 40 coins from mail 11 and 300 from mail 14 make 340. The diamonds stay as they were
            // because the repair in mail 12 is left out, and the entry of -5 takes no tips away.
            Assert.Equal((coins + 340, tips, diamonds), (Coins, Count(GoodsType.Tip), Count(GoodsType.Diamond)));
            // The huge count in mail 14 is cut to this limit instead of overflowing.
            Assert.Equal(999_999_999, Count(GoodsType.Delay));
            Assert.True(CharacterDataManager.Instance.CharacterIsUnlocked(1));
        }
    }

    [Fact]
    public void ClaimingAgainPaysWhatTheServerBookedWhenItsRepliesWereLost()
    {
        UseMails();
        using var proxy = new LossyProxy(game.App, AccountPaths.MailStatus, count: 3);
        KeepAccountUtils.Instance!.Init(LoginKeepAccountType.device, game.App.Get<Device>().Id);
        game.App.Run(1);
        var coins = Coins;
        List<(string Ids, int Code)> replies = [];
        // The ids are joined into text because lists inside a tuple are compared by reference, so
        // equal lists would not match.
        Manager.ClaimAnswered.Add((ids, code) => replies.Add((string.Join(',', ids), code)));

        for (var time = 1; time <= 2; time++)
        {
            Manager.SetRemoteMessageState([11, 14], RemoteMessageState.HAD_GOT);
            game.App.RunUntil(() => replies.Count == time);
        }

        // The first claim ends without an answer although the server booked it. The second gets OK
        // for the same ids, and the 340 coins are paid once for both.
        Assert.Equal([("11,14", AccountClient.NoAnswer), ("11,14", NetWorkErrorCode.OK)], replies);
        Assert.Equal(coins + 340, Coins);
    }

    [Fact]
    public void AReplyWithoutAScreenIsAppliedByTheMailsKindAndOnlyOnce()
    {
        var coins = Coins;
        UseMails();
        List<(string Ids, int Code)> replies = [];
        Manager.ClaimAnswered.Add((ids, code) => replies.Add((string.Join(',', ids), code)));

        // The three claims are sent without waiting in between. The repeated 11 succeeds with no
        // ids, so it pays nothing, and the unknown 99 is refused.
        foreach (var ids in new List<int>[] { [11, 12], [11], [99] }) Manager.SetRemoteMessageState(ids, RemoteMessageState.HAD_GOT);
        game.App.RunUntil(() => replies.Count == 3);

        Assert.Equal([("11,12", 0), ("", 0), ("99", NetWorkErrorCode.INVALID_PARAM)], replies);
        // A gift is added to the balance, but a repair replaces it: the diamonds are exactly 500,
        // whatever they were before.
        Assert.Equal((coins + 40, 500), (Coins, Count(GoodsType.Diamond)));
    }

    [Fact]
    public void AClaimBlocksTouchesWithoutFlashingTheLoadingScreen()
    {
        Click("MailEnter");
        game.App.Run(0.5f);

        // No frame is run after this call, so the block on touches has to be in force at once,
        // while the loading screen is still fully transparent.
        Manager.SetRemoteMessageState([1], RemoteMessageState.HAD_GOT);

        Assert.Equal(0, game.App.World.FindComponent<LoadingPanel>()!.Get<PanelGroup>()!.Alpha);
        Assert.False(game.Hand.Sight.CanTouch("GetAllBtn"));
    }

    [Fact]
    public void TheMailsFollowTheLanguage()
    {
        LanguageManager.Instance.SetLanguageType(LanguageType.ChineseTraditional);
        // The wait is the check: it is over when a mail with the Traditional Chinese title is
        // there.
        game.App.RunUntil(() => Manager.GetShowMessage().Exists(mail => mail.MessageTitle == "歡迎來到工坊"));
    }

    [Fact]
    public void AFailedFetchKeepsTheMails()
    {
        var mails = Manager.GetShowMessage();
        // Without this, a mailbox that was empty from the start would also count as kept.
        Assert.NotEmpty(mails);
        KeepAccountUtils.EventGetMessageBoxAct.Raise(new GameDataResponse { Code = NetWorkErrorCode.SERVER_ERROR });
        Assert.Equal(mails, Manager.GetShowMessage());
    }

    [Fact]
    public void AnUnreadableMailLosesOnlyItself()
    {
        // Mail 5 has a broken message, "x" is no number and 7 is no mail at all. Mail 6 can be
        // read, but is not shown with status 3. Mail 8 has unreadable items and still stays, as
        // claimed by its status 2.
        KeepAccountUtils.EventGetMessageBoxAct.Raise(new GameDataResponse
        {
            Data = """
                { "data": [{ "id": "5", "status": 0, "message": "{ broken" }, { "id": "x", "message": "{}" }, 7,
                  { "id": "6", "status": 3, "message": "{}" }, { "id": "8", "status": 2, "message": "{\"type\":3,\"items\":[1]}" }] }
                """,
        });

        Assert.Equal([(8, true)], Manager.GetShowMessage().Select(mail => (mail.Id, mail.IsClaimed)));
    }

    private static int Count(GoodsType type) => PlayerDataManager.Instance.GetGoods(type);

    private void UseMails()
    {
        // The server's rules must change before the mails are requested. The wait for four mails
        // shows that the new set has replaced the old one.
        ServerRules.Change(game.App, "Mails", _ => Mails);
        KeepAccountUtils.Instance!.GetMessageBox(0);
        game.App.RunUntil(() => Manager.GetShowMessage().Count == 4);
    }

    private void CloseNotice() => Click("YesBtnObj");

    private void Click(params string[] names)
    {
        foreach (var name in names)
        {
            // The pause before each click lets the panel from the click before appear, and the
            // wait afterwards keeps the next click off the loading screen.
            game.App.Run(0.5f);
            game.Hand.Click(name);
            game.App.RunUntil(() => !UIManager.Instance.IsOpenPanel(GameState.Loading));
        }
    }
}
