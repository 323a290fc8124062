/*
 * Follows the player's card and profile from several sides: looks, names, membership, visits to
 * residents, reports, gift codes and feedback. Most steps are taps on a rich prepared player,
 * while the managers are called directly to set up a state or to read the result. Viewed holds
 * whichever player is being looked at, the own one or a resident, and the card's pages are filled
 * from it. OpenOwnCard and Visit are the two usual ways to that card, and Game.Restart shows what
 * was really saved.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Profile;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Profile;

public sealed class ProfileTests() : ProfileTest(PlayerStage.Rich)
{
    private static OtherPlayerDataManager Viewed => OtherPlayerDataManager.Instance;

    /// <summary>
    /// Looked up at each use, because a restart or a new visit may replace the panel.
    /// </summary>
    private static OtherPlayerWorldPanel Card =>
        UIManager.Instance.GetObjByGameState(GameState.OtherPlayerWorldPanel)!.Get<OtherPlayerWorldPanel>()!;

    private static ChangeNameDialog NameDialog =>
        UIManager.Instance.GetObjByGameState(GameState.ChangeNameDialog)!.Get<ChangeNameDialog>()!;

    private static InputField NameField => NameDialog.ChangeNameInput;

    [Fact]
    public void LooksArePreviewedSavedAndKeptButLockedOnesAreNot()
    {
        OpenOwnCard();
        // Choosing a head is a preview: until SaveBtn is pressed, the player's own icon stays
        // Icon00.
        Click("Card/HeadBtn", "Look_Icon03");
        Assert.Equal(PlayerIcon.Icon00, Me.GetPlayerIcon());
        // Saves the head, then a frame, and then tries a locked frame and a locked card. The last
        // two saves must change nothing, so IconBg01 and card 0 are still there after the restart.
        Click("SaveBtn", "FrameTab", "Look_IconBg01", "SaveBtn", "Look_IconBg03", "SaveBtn", "CardTab", "Look_2", "SaveBtn");
        var card = UIManager.Instance.GetObjByGameState(GameState.OtherPlayerWorldPanel)!.GetBelow<PlayerInfoCard>()!.Avatar;
        Assert.Equal(("Icon03.png", "IconBg01.png"), (card.Head.Sprite!.Name, card.Frame.Sprite!.Name));

        Game.Restart();
        Assert.Equal((PlayerIcon.Icon03, PlayerIconBg.IconBg01, 0), (Me.GetPlayerIcon(), Me.GetPlayerIconBg(false), Me.GetPlayerCardVal()));
        Assert.False(PlayerHeadManager.Instance.IsShowRedPoint());
    }

    [Fact]
    public void AMemberCanWearAnotherFrame()
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        Game.App.Run(1);
        // The membership brings its frame along without a choice by the player. A frame that is
        // then chosen and saved must win over it.
        Assert.Equal(PlayerIconBg.IconBg02, PlayerAvatar.OwnFrame);
        OpenOwnCard();
        Click("Card/HeadBtn", "FrameTab", "Look_IconBg01", "SaveBtn");
        Assert.Equal(PlayerIconBg.IconBg01, PlayerAvatar.OwnFrame);
    }

    [Fact]
    public void AMembersFrameGoesWithTheMembership()
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        Assert.Equal(PlayerIconBg.IconBg02, PlayerAvatar.OwnFrame);
        // Thirty-one days outlast the month card. No frame runs between the skip and the check, so
        // the frame has to be worked out from the time when it is read.
        TimeManager.Skip(TimeSpan.FromDays(31));
        Assert.Equal(PlayerIconBg.IconBg00, PlayerAvatar.OwnFrame);
    }

    [Fact]
    public void AMembersCardGoesWithTheMembership()
    {
        // Sets the members' card without buying a membership, which is the state after one has run
        // out. Opening the own card then has to fall back to card 0.
        Me.SetPlayCardKey(PlayerHeadManager.Instance.GetPlayerCardList().First(card => card.CardGetType == PlayerCardData.Vip).CardId);
        OpenOwnCard();
        Assert.Equal(0, Me.GetPlayerCardVal());
    }

    [Fact]
    public void TheFirstRenameIsFreeTheSecondCostsAndARefusedOneChangesNothing()
    {
        OpenOwnCard();
        var coins = Me.GetGoods(GoodsType.Coin);
        Click("RenameBtn");
        // Before the first rename the field is empty and the note about the cost is hidden. After
        // it, the field holds the present name and the note shows.
        Assert.Equal(("", false), (NameField.Text, NameDialog.TipInfo.ActiveSelf));
        Click("NoBtn");
        Rename("Ada");
        Click("RenameBtn");
        Assert.Equal(("Ada", true), (NameField.Text, NameDialog.TipInfo.ActiveSelf));
        Click("NoBtn");
        Assert.Equal(("Ada", coins), (Me.GetPlayerName(), Me.GetGoods(GoodsType.Coin)));
        // The space is dropped and the nine characters left are cut to eight, so the last one is
        // lost. This second rename costs 6000 coins.
        Rename("一二三四 五六七八九");
        Assert.Equal(("一二三四五六七八", coins - 6000), (Me.GetPlayerName(), Me.GetGoods(GoodsType.Coin)));
        // A name made of a text tag is refused. Name and coins stay as the paid rename left them,
        // so a refusal costs nothing.
        Rename("<size=999>");
        Assert.Equal(("一二三四五六七八", coins - 6000), (Me.GetPlayerName(), Me.GetGoods(GoodsType.Coin)));
    }

    [Fact]
    public void AnUnfitNameIsRefusedWithItsReasonAndAFitOneLeadsOn()
    {
        var renamed = 0;
        Me.SetPlayerName("Ada");
        // The callback stands for whatever the player wanted to do before a name was asked for. It
        // may run just once, after a name has been accepted.
        ChangeNameDialog.OpenBefore(() => renamed++);
        Game.App.Run(0.6f);
        // A refused name leaves the dialog open for the next one, so the fitting name has to come
        // last. "Ada" counts as unchanged because it was set above.
        foreach (var (name, reason) in new[]
        {
            ("", TextId.NameEmpty), ("Ada", TextId.NameUnchanged), ("O'Neil", TextId.NameHasApostrophe), ("Grace", TextId.ProfileSaved),
        })
        {
            NameField.Text = name;
            Game.Hand.Click("ChangeNameDialog/YesBtn");
            Game.App.RunUntilIdle();
            Game.App.Frames(2);
            Assert.Equal(Texts.Get(reason), UIManager.Instance.GetObjByGameState(GameState.ToastPrefab)!.GetBelow<Text>()!.Text);
            Assert.Equal(name == "Grace" ? 1 : 0, renamed);
        }
    }

    [Fact]
    public void TheOwnCardShowsDetailsAndHidesItselfForGood()
    {
        OpenOwnCard();
        // A category with a total of 0 would show an empty count, so none may be among the
        // details.
        Assert.DoesNotContain(Viewed.GetDetailsAchievementCards(), card =>
        {
            Viewed.GetCurCollectNum((AchievementCardType)card.Type, out var total);
            return total == 0;
        });
        Click("ShareToggle", "DetailsBtn", "DetailsBtn", "PersonalBtn", "CloseBtn", "HomeBtn");
        Game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.MyWorld));

        Game.Restart();
        // There is no further assertion: the test passes when the restarted game reports the card
        // as hidden.
        Game.App.RunUntil(Viewed.IsUserInfoCloseShare);
    }

    [Fact]
    public void TheDetailsOpenWithoutTheTipOfTheOverviewAndCloseAgain()
    {
        OpenOwnCard();
        // Opens the tip of the first achievement, so that there is something for the details to
        // close.
        Game.Hand.Click(Card.Owner.GetAllBelow<PlayerAchievementItem>()[0].Owner);
        Game.App.Run(0.5f);
        Assert.True(Card.Tip.Owner.ActiveSelf);
        var arrow = Card.Owner.GetBelow<PlayerInfoCard>()!.DetailsArrow;
        foreach (var isOpen in new[] { true, false })
        {
            Click("DetailsBtn");
            // The arrow is turned by mirroring it: its X scale is -1 while the details are open
            // and 1 when they are closed. The tip must not return with the second tap.
            Assert.Equal((false, isOpen, isOpen ? -1 : 1), (Card.Tip.Owner.ActiveSelf, Card.DetailsList.ActiveSelf, arrow.LocalScale.X));
        }
    }

    [Fact]
    public void TheSwitchThatHidesTheCardFlipsBackWhenTheServerRefuses()
    {
        OpenOwnCard();
        var isShared = Card.Owner.GetBelow<ShareSwitch>()!.Get<Toggle>()!;
        // The refusal is in force for this one tap and ends with the using statement, before the
        // dialog is confirmed. The switch moves at once and turns back after the player has
        // confirmed the message.
        using (new BadLine(Game.App) { Code = NetWorkErrorCode.INVALID_PARAM, Fault = LineFault.Refusal }) Click("ShareToggle");
        Assert.False(isShared.IsOn);
        Click("YesBtnObj");
        Assert.True(isShared.IsOn);
    }

    [Fact]
    public void APlayerWhoCannotPayForANameIsLedFromTheAccountToTheStore()
    {
        Me.AddChangeNameCount(1);
        // One rename is already counted, so the next has its price of 6000 coins, and 5999 is one
        // coin short.
        Me.SetGoods(GoodsType.Coin, 5999);
        Game.Open(GameState.PlayerAccountPanel);
        Assert.True(Game.Hand.Sight.Find("ChangeNameCostText").IsActive);
        // Agreeing to the dialog must close the account before the store opens, so that the two do
        // not lie over each other.
        Click("NameEditButton", "YesBtnObj");
        Assert.Equal((false, true), (IsOpen(GameState.PlayerAccountPanel), IsOpen(GameState.StorePanel)));
    }

    [Fact]
    public void ADotOnTheHeadTellsAfterFourteenModelsThatItCanBeChanged()
    {
        // Expects no dot at 13 models, one at 14 and none at 15. The panel is hidden and opened
        // again for each number, so the dot is read from a new opening.
        Assert.Equal([false, true, false], new[] { 13, 14, 15 }.Select(models =>
        {
            Me.FinishLevelNum = models;
            UIManager.Instance.HideUI(GameState.PlayerAccountPanel);
            Game.Open(GameState.PlayerAccountPanel);
            Game.App.Run(0.5f);
            return UIManager.Instance.GetObjByGameState(GameState.PlayerAccountPanel)!.Get<PlayerAccountPanel>()!.RedDot.ActiveSelf;
        }));
    }

    [Fact]
    public void TheWayToTheFavouritesLeadsToTheFirstOne()
    {
        var owned = CharacterDataManager.Instance.AllCharacterDatas.FindAll(character => character.IsUnlocked() && character.IsOpen());
        // With a single owned character, any choice would be the first one and the test would show
        // nothing.
        Assert.True(owned.Count > 1);
        // Marks the first owned character and clears the mark of the others, so there is one
        // favourite to be led to.
        owned.ForEach(character => character.SetFavouriteFlag(character == owned[0] ? 1 : 0));
        Game.Open(GameState.PlayerAccountPanel);
        Click("Btn_Change");
        Assert.Equal(owned[0].CharacterEnum, CharacterShowManager.Instance.CurrentCharacter);
    }

    [Fact]
    public void AnUnsavedHeadIsNotShownOnTheCardsAndALockedCardIsNotSaved()
    {
        OpenOwnCard();
        Click("Card/HeadBtn", "Look_Icon03", "CardTab");
        var editor = UIManager.Instance.GetObjByGameState(GameState.PlayerHeadPortrait)!.Get<PlayerHeadPortrait>()!;
        // Icon03 was chosen but not saved, so the card's preview must still show the saved head.
        Assert.Equal("Icon00.png", editor.PlayerInfoCardItem.Avatar.Head.Sprite!.Name);
        Click("Look_0", "Look_2", "SaveBtn");
        var chosen = editor.Owner.GetAllBelow<LookItem>().Where(item => item.Selected.ActiveSelf).Select(item => item.Owner.Name);
        // A locked card can be selected, and it stays so after SaveBtn. That nothing was saved
        // shows in the toast, which must not be the one for a saved look.
        Assert.Equal(["Look_2"], chosen);
        Assert.NotEqual(Texts.Get(TextId.LookSaved), UIManager.Instance.GetObjByGameState(GameState.ToastPrefab)!.GetBelow<Text>()!.Text);
    }

    [Fact]
    public void TheChoiceOfWhatVisitorsSeeStaysOpenOverEachChosenScene()
    {
        OpenOwnCard();
        Click("PersonalBtn");
        // Goes to the pet's home and then back to the level, since the same button leads to the
        // other scene each time. The wait needs both the scene and the end of loading, because the
        // panel could be covered until then.
        foreach (var scene in new[] { StateName.PetHomeState, StateName.OtherPlayerInfoLevelState })
        {
            Click("SetBtnObj");
            Game.App.RunUntil(() => SceneKind.State == scene && !IsOpen(GameState.Loading));
            Assert.True(Game.Hand.Sight.CanTouch("PlayerSettingPanel/CloseBtn"), $"The panel is gone in the {scene}.");
        }
    }

    [Fact]
    public void AResidentIsVisitedReportedAndLeft()
    {
        // Stores a view that lies 1000 away. The visit has to place its own camera, which the
        // range up to 500 below tells apart from this one.
        PlayerWorldManager.Instance.SaveTargetWorldTransform(new SceneObject("View") { LocalPosition = new(0, 0, 1000) });
        Visit("Wanjiru");
        Assert.Equal(PuzzleName.DutchCottage, SceneKind.Level);
        Assert.InRange(Camera.Main!.Owner.Position.Length(), 1, 500);
        // Showing a resident must not write her data over the player's own.
        Assert.NotEqual("Wanjiru", Me.GetPlayerName());
        Click("ReportBtn", "YesBtnObj");
        // The report type falls back to None when the report is through, and the button then has
        // to be out of reach.
        Game.App.RunUntil(() => Viewed.GetReportType() == ReportType.None);
        Assert.False(Game.Hand.Sight.CanTouch("ReportBtn"));
        PlayerReports.Ask("3", ReportType.ArenaRank);
        Game.App.Run(0.5f);
        // A little of the ten minutes has passed since the report, so less than ten are left and
        // the text says 9.
        Assert.Contains(" 9 min ", Question, StringComparison.Ordinal);
        Click("YesBtnObj");
        // The skip makes the full ten minutes pass, after which the question comes again for the
        // same player.
        TimeManager.Skip(TimeSpan.FromMinutes(10));
        PlayerReports.Ask("3", ReportType.ArenaRank);
        Game.App.Run(0.5f);
        Assert.Equal(Texts.Get(TextId.ReportQuestion), Question);
        Click("CancelBtnObj");

        Click("TopInfo/BackBtn");
        Game.App.RunUntil(() => UIManager.Instance.GetObjByGameState(GameState.MyWorld)?.IsActive == true);
    }

    [Fact]
    public void AVisitGoesOnWhenAnotherDownloadFails()
    {
        // Playing the first level fetches the next ones ahead, and she shows one of those.
        AssetProvider.Instance.SetLevelNoDownload(BundleNames.Scene(PuzzleName.DutchCottage));
        // The cottage was marked as not downloaded, so the visit has to fetch it. The failure
        // raised meanwhile belongs to another level and must not end the visit.
        Visit("Wanjiru", isFailing: true);
        Assert.Equal((StateName.OtherPlayerInfoLevelState, PuzzleName.DutchCottage), (SceneKind.State, SceneKind.Level));
    }

    [Fact]
    public void AResidentShowsMedalsAndTheCharacterOfHerWorld()
    {
        Visit("Marguerite");
        Assert.Contains(Viewed.GetOtherPlayerDataMsgData()!.achievementId, badge => badge.StartsWith("1_", StringComparison.Ordinal));
        var badges = UIManager.Instance.GetObjByGameState(GameState.OtherPlayerWorldPanel)!.GetAllBelow<AchieveImageItem>();
        // Equal counts mean that each achievement has its picture and that the places left over
        // have none.
        Assert.Equal(Viewed.GetOtherPlayerDataMsgData()!.achievementId.Count, badges.Count(badge => badge.Get<Image>()!.Sprite != null));
        Assert.True(Viewed.IsVip());
        Assert.True(Viewed.IsShowOtherPlayerCharacterModule());
    }

    [Fact]
    public void WonBadgesComeFirstAndUnreadableOnesAreLeftOut()
    {
        OpenOwnCard();
        var badges = Card.Badges;
        // Achievement 2, with "1_5" after its id, has to move ahead of achievement 1 with "0_0".
        // The entry without numbers is dropped rather than shown as an empty badge.
        badges.Show(["1_0_0", "2_1_5", "damaged"]);
        Assert.Equal(
            new[] { 2, 1 }.Select(id => Texts.Get(AchievementDataManager.Instance.GetSysAchievementById(id)!.NameId)),
            badges.Owner.GetAllBelow<AchieveImageItem>(withInactive: true).Where(badge => badge.Owner.ActiveSelf)
                .Select(badge => badge.NameText.Text));
    }

    [Fact]
    public void TheCardOpensOnceWithThePageAndTheEditorThatWereAskedFor()
    {
        // Asks for a page of the card and for an editor on top of it in one call.
        Viewed.JumpToMySelf(FromOtherWorldTabType.FavoriteRole, EnterOtherWorldFuncType.HeadBg);
        WaitFor(GameState.PlayerHeadPortrait);
        var editor = UIManager.Instance.GetObjByGameState(GameState.PlayerHeadPortrait)!.Get<PlayerHeadPortrait>()!;
        // Both indexes count from 0: the second tab is on in the editor, and the second dot is lit
        // on the card behind it.
        Assert.Equal((1, 1), (editor.Tabs.FindIndex(tab => tab.IsOn), Card.QiuObjList.FindIndex(dot => dot.ActiveSelf)));
        // The request is used up by the opening. Otherwise the card would jump to the same page
        // and editor the next time too.
        Assert.Equal((FromOtherWorldTabType.Card, EnterOtherWorldFuncType.None), Viewed.TakeOpening());
    }

    [Fact]
    public void AClosedResidentShowsNoPages()
    {
        Visit("Tobias");
        var card = UIManager.Instance.GetObjByGameState(GameState.OtherPlayerWorldPanel)!.Get<OtherPlayerWorldPanel>()!;
        // A resident who hides her card shows the closed card in place of the pages, but the
        // summary checked below still gives name and progress.
        Assert.Equal((true, false), (card.ClosedCard.IsActive, card.BottomArea.Owner.IsActive));
        var summary = card.Owner.GetBelow<OtherPlayerAccountItem>()!;
        Assert.Equal(Texts.Labelled(TextId.ProfileName, "Tobias"), summary.NameText.Text);
        Assert.EndsWith($" {Viewed.HadFinishedLevelCount()}/{Me.MathfProgressData().AllCount}", summary.ProgressText.Text);
        Click("TopInfo/BackBtn");
        // Visit had set the report type to ArenaRank; leaving has to clear it, so that it does not
        // reach the next visit.
        Assert.Equal(ReportType.None, Viewed.GetReportType());
    }

    [Theory]
    [InlineData("SmallHouse")]
    [InlineData("123")]
    [InlineData("99999999999")]
    public void DamagedValuesGiveDefaults(string value)
    {
        // Puts the same unfit value under every key: a word, a number, and a number beyond the
        // range of an int. Reading must give the defaults and not throw.
        Viewed.Adopt(new() { userId = "777", Saved = ProfileKeys.All.ToDictionary(key => key, object? (_) => value) });
        Assert.Equal((PuzzleName.Windmill, PlayerIconBg.IconBg00), (Viewed.GetPlayerWorldPuzzleName(), Viewed.GetPlayerIconBg()));
        Assert.False(Viewed.IsVip());
    }

    [Fact]
    public void AnOlderSaveTellsItsFinishedLevelsToo()
    {
        // The levels are stored here as a bare count and not as a list, and "12" has to be read as
        // twelve finished levels.
        Viewed.Adopt(new() { userId = "777", Saved = new() { [ProfileKeys.Levels] = "12" } });
        Assert.Equal(12, Viewed.HadFinishedLevelCount());
    }

    [Fact]
    public void SwitchesAndLanguageAreKept()
    {
        Click("SettingBtn", "Inventory/Music", "Inventory/LevelTime");
        Choose("简体中文");
        Game.Restart();
        var manager = GameManager.Instance!;
        // Music and level time were turned off and sound effects were left alone, so the middle
        // value must still be true.
        Assert.Equal((false, true, false), (manager.SoundManager!.SoundOn, manager.SoundManager.SoundEffectOn, manager.LevelTimeSwitch));
        Assert.Equal(LanguageType.ChineseSimplified, LanguageManager.Instance.GetCurrentLanguage());

        Assert.Equal("开", Texts.Get(TextId.SettingsOn));
        Click("SettingBtn");
        Choose("繁體中文");
        Assert.Equal("開", Texts.Get(TextId.SettingsOn));
        Choose("English");
        Assert.Equal(LanguageType.English, LanguageManager.Instance.GetCurrentLanguage());

        void Choose(string language)
        {
            Click("Inventory/Language");
            // Finds the button by the label on it, since the buttons in the list have the same
            // name.
            Game.Hand.Click(Game.Hand.Sight.FindAll("LanguageBtn").Find(button => button.Get<LanguageChoice>()!.Label.Text == language)!);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ACodePaysOnceAlsoWhenTheSettingsHaveClosed(bool hasSettings)
    {
        var diamonds = Me.GetGoods(GoodsType.Diamond);
        if (hasSettings) Click("SettingBtn");
        // The first attempt pays 20 diamonds and the second nothing, so the expected sum is the
        // same in both rounds.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            // Removes the reward page left by the round before, which could otherwise catch the
            // taps meant for the code panel.
            UIManager.Instance.HideUI(GameState.CommonRewardInfoPanel);
            Game.Open(GameState.ExchangeCodePanel);
            Type("ExchangeCodeInput", "BRENVALE");
            Click("YesBtn");
            Assert.Equal(diamonds + 20, Me.GetGoods(GoodsType.Diamond));
        }
    }

    [Fact]
    public void FeedbackWithAContactClosesWhenTheServerHasIt()
    {
        Game.Open(GameState.CommentFeedbackPanel);
        Type("CommentField", "More windmills");
        // The first tap comes without a contact, which must end in a toast and leave the form
        // open.
        Click("commentBtn");
        Assert.Contains(Texts.Get(TextId.FeedbackNoContact),
            UIManager.Instance.GetObjByGameState(GameState.ToastPrefab)!.GetBelow<Text>()!.Text);

        Type("connectField", "ada");
        var server = Game.App.Get<LocalServer>();
        // A send that fails must keep what was typed: once the server is back, confirming the
        // dialog and tapping again is enough to close the form.
        server.Stop();
        Click("commentBtn");
        WaitFor(GameState.CommonDialog);
        Assert.Equal(Texts.Get(TextId.NoNetwork), Question);

        server.Start();
        Click("YesBtnObj", "commentBtn");
        Game.App.RunUntil(() => !UIManager.Instance.IsOpenPanel(GameState.CommentFeedbackPanel));
    }

    [Fact]
    public void GivingUpTheReturnFromACharacterToTheCardLeadsHome()
    {
        OpenOwnCard();
        // Turns to the second page, where the favourites can be tapped.
        UIManager.Instance.GetObjByGameState(GameState.OtherPlayerWorldPanel)!.Get<OtherPlayerWorldPanel>()!.Overview.PageTo(1);
        Game.App.Run(1);
        Click("Favourite1");
        WaitFor(GameState.CharacterDetailsPanel);
        Game.App.RunUntil(() => !IsOpen(GameState.Loading));

        // Every host is now out of reach, so the card cannot be fetched again when the character's
        // panel closes. It is set after the loading, which still needed the server.
        Game.App.Get<ServerHosts>().UseForAll(TestGame.NoServer);
        Click("CharacterDetailsPanel/CloseBtn");
        WaitFor(GameState.CommonDialog);
        // Declines the dialog about the failed return. The player must then land on the home
        // screen and not be left between the two panels.
        Click("CancelBtnObj");

        Game.App.RunUntil(() => Game.Hand.Sight.CanTouch("PlayerAccountItem"));
        Assert.Equal(StateName.SelectLevelState, SceneKind.State);
    }

    private void OpenOwnCard()
    {
        Game.Hand.Click("PlayerAccountItem");
        WaitFor(GameState.OtherPlayerWorldPanel);
    }

    /// <param name="isFailing">Another level's download fails while that of the visited world is under way.</param>
    private void Visit(string name, bool isFailing = false)
    {
        // The residents follow the only player, in the order of the server's rules.
        string[] first = ["Marguerite", "Tobias", "Wanjiru"];
        // Set before the visit, as the place the player comes from; a report made during the visit
        // then has its type.
        Viewed.SetReportType(ReportType.ArenaRank);
        // The player has id 1, so the residents begin at 2: Tobias, at index 1, has id 3. A name
        // missing from the list would give index -1 and thus the player's own id.
        Viewed.ShowOtherPlayerInfo($"{Array.IndexOf(first, name) + 2}");
        if (isFailing)
        {
            // The failure must come while the download is under way, so this waits for that state
            // before raising it.
            Game.App.RunUntil(() => AssetProvider.Instance.IsNotEnterLevel);
            AssetProvider.DownloadFailed.Raise(PuzzleName.Windmill);
        }

        WaitFor(GameState.OtherPlayerWorldPanel);
        Assert.Equal(name, Viewed.GetPlayerName());
    }

    private void Rename(string name)
    {
        Click("RenameBtn");
        // After the first rename the dialog opens with the present name in the field, which would
        // otherwise mix with the typed one.
        NameField.Text = "";
        Type("ChangeNameInput", name);
        Click("YesBtn");
    }
}
