/*
 * Drives the mailbox through simulated clicks, with mails put on the test server, and checks the
 * texts, goods and mail states that result. Each test begins with UseMails, which replaces the
 * server's list and waits until the manager holds it. Click then goes through buttons by name and
 * lets the game settle after each. The static properties read the game's singletons anew on each
 * access, so they show the state at that moment and need the game that the test holds until
 * Dispose.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Tests.Progress;

/// <summary>How the mailbox looks, and what it says when the server no longer has a mail.</summary>
public sealed class MailboxTests : IDisposable
{
    /// <summary>
    /// Mails get this id and the ones after it in the order given, so the third is 23. UseMails
    /// takes the arrival of this id as the sign that the list has come.
    /// </summary>
    private const int FirstMail = 21;

    private readonly TestGame game = new(PlayerStage.FirstCity);

    private static MessageCenterManager Manager => MessageCenterManager.Instance;

    private static string Toast => UIManager.Instance.GetObjByGameState(GameState.ToastPrefab)!.GetBelow<Text>()!.Text;

    /// <summary>
    /// A tuple compares by value, so one assertion covers both goods.
    /// </summary>
    private static (int Coins, int Diamonds) Goods =>
        (PlayerDataManager.Instance.GetGoods(GoodsType.Coin), PlayerDataManager.Instance.GetGoods(GoodsType.Diamond));

    private MessageCenterPanel Panel => game.App.World.FindComponent<MessageCenterPanel>()!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AMailThatTheServerHasWithdrawnIsNotPaid()
    {
        var before = Goods;
        UseMails(
            """{ "type": 3, "messageTitle": "Gift", "items": { "item_2": 40 } }""",
            """{ "type": 4, "messageTitle": "Repair", "items": { "item_1": 500 } }""");
        // The list is emptied only after the manager has loaded both mails. The player therefore
        // still sees mails that the server no longer knows.
        ServerRules.Change(game.App, "Mails", _ => "[]");

        Click("MailEnter", "GetAllBtn", "AllRewards/ConfirmBtn");
        // A failed claim leaves the reward window open, which is why it has to be closed before
        // single mails are tried.
        Assert.Equal((Texts.Get(TextId.MailClaimFailed), true), (Toast, Panel.AllRewards.ActiveSelf));
        Assert.True(Manager.IsShowAlert());
        Click("AllRewards/CloseBtn");
        Assert.Equal(Texts.Get(TextId.MailClaimFailed), Claim(0));
        Assert.Equal(Texts.Get(TextId.MailRepairFailed), Claim(1));
        // Neither way of claiming may change the goods, and both mails must still be claimable
        // afterwards.
        Assert.Equal((before, 2), (Goods, Manager.GetShowMessage().Count(mail => mail.CanClaim)));

        // Tries one mail by its index and returns what the dialog says. Index 0 is expected to
        // offer a claim, any other a repair. The text is read before the dialog is answered.
        string Claim(int mail)
        {
            Panel.OpenMessage(Manager.GetShowMessage()[mail]);
            game.Settle(0.2f);
            Assert.Equal(Texts.Get(mail == 0 ? TextId.ArchivesClaim : TextId.MailRepair), Panel.MessageContent.OperateLabel.Text);
            Click("operateBtn");
            var text = UIManager.Instance.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!.BodyInfoText.Text;
            Click("YesBtnObj");
            return text;
        }
    }

    [Fact]
    public void AnUnopenedLetterStaysUnreadWhenAllGiftsAreClaimed()
    {
        UseMails(
            """{ "type": 3, "messageTitle": "Gift", "items": { "item_2": 40 } }""",
            """{ "type": 1, "messageTitle": "Letter", "messageContent": "Dear builder" }""");
        Click("MailEnter", "GetAllBtn", "AllRewards/ConfirmBtn");
        // States come in the order of the mails: the gift is claimed, while the letter, which has
        // no items, keeps the state of a mail nobody opened.
        Assert.Equal([MessageItemState.HAD_GETREWARD, MessageItemState.NONE], Manager.GetShowMessage().ConvertAll(mail => mail.GetState()));
    }

    [Fact]
    public void ARowShowsAsMuchOfItsMailAsFitsInWholeWords()
    {
        // Thirteen words and twelve spaces make 51 characters. Adding " aaaa" gives 56, which
        // still fits; ", aaaa" gives 57, so the text goes back to the last whole word and loses
        // its comma. A wide character counts as two, so 28 of them fit. A single long word is cut
        // inside, at 28 + 1 + 27 = 56, unless the words before it already fill more than half, as
        // 29 letters do.
        var thirteenWords = string.Join(' ', Enumerable.Repeat("aaa", 13));
        (string Letter, string Preview)[] cases =
        [
            ("""Dear builder,\\n\\nyour table is ready.""", "Your table is ready."),
            (thirteenWords + " aaaa", thirteenWords + " aaaa"),
            (thirteenWords + ", aaaa", thirteenWords + "…"),
            (new string('i', 28) + ' ' + new string('l', 28), new string('i', 28) + ' ' + new string('l', 27) + "…"),
            (new string('i', 29) + ' ' + new string('l', 28), new string('i', 29) + "…"),
            (new('塔', 28), new('塔', 28)),
            (new('塔', 29), new string('塔', 28) + "…"),
        ];
        UseMails([.. cases.Select(row => $$"""{ "type": 1, "messageTitle": "Letter", "messageContent": "{{row.Letter}}" }""")]);
        Click("MailEnter");
        var rows = Panel.Owner.GetAllBelow<MessageCenterTitleController>().Select(row => row.Preview.Text);
        Assert.Equal(cases.Select(row => row.Preview), rows);
    }

    [Fact]
    public void AMailThatStaysInTheBackgroundOpensOnlyTheMailbox()
    {
        UseMails(
            """{ "type": 1, "messageTitle": "Deleted", "autoPop": 1, "popWeight": 5 }""",
            """{ "type": 1, "messageTitle": "Quiet", "autoPop": 1, "popWeight": -1 }""");
        // With the heavier mail deleted, the one left to pop up has a negative weight. It brings
        // up the mailbox, but its own content stays closed.
        Manager.GetShowMessage()[0].SetState(MessageItemState.HAD_DELETE);
        Manager.RequestAgain();
        game.Settle(0.5f);
        Assert.True(Manager.TryShowPopUp());
        game.Settle(0.5f);
        Assert.Equal((true, false), (UIManager.Instance.IsOpenPanel(GameState.MessageCenterPanel), Panel.MessageContent.Owner.ActiveSelf));
    }

    [Fact]
    public void BothFormsOfACharacterCanComeByMailButEachOnce()
    {
        var locked = CharacterDataManager.Instance.AllCharacterDatas.FindAll(each => !each.IsUnlocked());
        var (one, two) = (locked.First(each => !each.IsLevelCharacter), locked.Where(each => each.IsLevelCharacter).Take(2).ToList());
        // The number after a character picks the form, 1 being the second. The pairs come in both
        // orders and one form comes twice, yet each list of unlocked forms must end as First,
        // Second.
        UseMails($$"""
            { "type": 3, "messageTitle": "Friends", "itemsList": [{ "char_{{two[0].Id}}": 1 }, { "char_{{two[0].Id}}": 0 },
              { "char_{{two[1].Id}}": 0 }, { "char_{{two[1].Id}}": 1 }, { "char_{{two[1].Id}}": 0 }, { "char_{{one.Id}}": 1 },
              { "Flow_Art": 3 }] }
            """);
        Click("MailEnter", "GetAllBtn");
        // Flow_Art stands last in the mail, so its reward is the last one shown.
        var flower = Panel.AllRewards.GetAllBelow<MessageRewardController>().Last();
        var picture = IconManager.Instance.GetSpriteByIconId(GoodItemsManager.Instance.GetIconId(GoodsType.Flow_Art));
        Assert.Equal(("×3", picture), (flower.Count.Text, flower.Icon.Sprite));
        Click("AllRewards/ConfirmBtn");
        Assert.All(two, each => Assert.Equal([CharacterForm.First, CharacterForm.Second], each.AvatarUnlockList));

        // This one has no second form.
        Assert.False(one.IsUnlocked());
    }

    [Fact]
    public void AMailOfALaterEditionIsLeftAloneAndALinkNeedsAnAddress()
    {
        UseMails(
            """{ "type": 2, "messageTitle": "Link", "messageTargetUrl": "https://example.org" }""",
            """{ "type": 2, "messageTitle": "No link" }""",
            """{ "type": 9, "messageTitle": "Later" }""");
        Click("MailEnter");
        // Each mail is opened inside the conversion, so the link button is read while that mail is
        // on display.
        Assert.Equal([true, false, false], Manager.GetShowMessage().ConvertAll(mail =>
        {
            Panel.OpenMessage(mail);
            return Panel.MessageContent.LinkBtn.ActiveSelf;
        }));
        // Ids 21 and 22 may be removed automatically; 23, whose type is 9, may not.
        Assert.Equal([FirstMail, FirstMail + 1], Manager.GetShowMessage().Where(mail => mail.IsCanAutoRemove()).Select(mail => mail.Id));
    }

    /// <summary>
    /// Needs at least one mail, because the final wait looks for the first id.
    /// </summary>
    private void UseMails(params string[] mails)
    {
        game.App.RunUntil(() => !UIManager.Instance.IsOpenPanel(GameState.Loading));
        game.Settle(1);
        // Two mails become entries with the ids 21 and 22, joined by a comma into one JSON array.
        var entries = mails.Select((mail, i) => $$"""{ "id": {{FirstMail + i}}, "message": {{mail}} }""");
        ServerRules.Change(game.App, "Mails", _ => $"[{string.Join(',', entries)}]");
        // The answer arrives some frames later, hence the wait that follows.
        KeepAccountUtils.Instance!.GetMessageBox(0);
        game.App.RunUntil(() => Manager.GetShowMessage().Exists(mail => mail.Id == FirstMail));
    }

    /// <summary>
    /// A name may be a path such as AllRewards/ConfirmBtn. The pause after each click lets the next
    /// button appear before it is looked for.
    /// </summary>
    private void Click(params string[] names)
    {
        foreach (var name in names)
        {
            game.Hand.Click(name);
            game.Settle(0.5f);
        }
    }
}
