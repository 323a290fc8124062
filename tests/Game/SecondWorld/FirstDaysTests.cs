/*
 * Plays through the page of the player's first seven days: its entrance, the characters it
 * announces, its tasks, boxes and end. A test first builds a TestGame at some stage, or a
 * PanelStage, and then reads the managers' shared instances, which belong to that game until it is
 * disposed. Days pass through TimeManager.Skip, and the game has to run afterwards before the
 * managers and panels show the result. The last tests cover the dialog for those who missed the
 * days, with IsOfferedAtHome as their common check.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tests.Records;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.SecondWorld;

public sealed class FirstDaysTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheEntranceKnowsTheDayBeforeItIsOpened(bool restarts)
    {
        using var game = new TestGame(PlayerStage.New);
        Assert.Equal(1, SevenSignManager.Instance.HasLoginDays);

        // The day changes either under the running game or just before a restart, and both ways
        // must lead to day 2 and a red point. The page itself isn't opened here.
        TimeManager.Skip(TimeSpan.FromDays(1));
        if (restarts) game.Restart();
        game.App.Run(10);
        Assert.Equal((2, true), (SevenSignManager.Instance.HasLoginDays, SevenSignManager.Instance.IsRedPoint()));
    }

    /// <param name="day">The player's day, from 1.</param>
    /// <param name="joined">The characters that the player already has.</param>
    /// <param name="next">Whom the page shows.</param>
    /// <param name="word">What its text says: the character's day, or that there are only gifts left.</param>
    [Theory]
    [InlineData(1, "", CharacterEnum.YUKATE, "2")]
    [InlineData(1, "YUKATE", CharacterEnum.BEERGRIL, "7")]
    [InlineData(2, "", CharacterEnum.YUKATE, "today")]
    [InlineData(3, "", CharacterEnum.BEERGRIL, "7")]
    [InlineData(7, "", CharacterEnum.BEERGRIL, "today")]
    [InlineData(7, "YUKATE BEERGRIL", CharacterEnum.BEERGRIL, "gifts")]
    public void TheNextCharacterOfTheDaysIsAnnounced(int day, string joined, CharacterEnum next, string word)
    {
        using var stage = new PanelStage();
        // Without RemoveEmptyEntries an empty text would give one empty name, and Enum.Parse would
        // throw on it.
        foreach (var name in joined.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            CharacterDataManager.Instance.GetCharacterDataById(Enum.Parse<CharacterEnum>(name))!.AvatarUnlockList.Add(CharacterForm.First);

        var days = SevenSignManager.Instance;
        // A character is passed over once the player has it or its day is gone: on day 3 YUKATE's
        // day 2 is over, so BEERGRIL is next even though YUKATE is missing. With both owned on day
        // 7, BEERGRIL stays on show and the text speaks of gifts.
        Assert.Equal((int)next, days.NextCharacter(day)!.Id);
        Assert.Contains(word, days.GetShowTipByUserLoginDay(day)[1], StringComparison.OrdinalIgnoreCase);
    }

    [Fact]
    public void TheSeventhDayStaysChosenAfterIt()
    {
        using var game = new TestGame(PlayerStage.New);
        for (var day = 1; day <= 8; day++)
        {
            // The days pass one by one, and the game settles after each, so that it meets each new
            // day as a player would. Eight steps from day 1 lead past the seventh.
            TimeManager.Skip(TimeSpan.FromDays(1));
            game.Settle(1);
        }

        Assert.True(SevenSignManager.Instance.HasLoginDays > SevenSignManager.TotalDays);
        game.Open(GameState.SevenSignPanel);
        var panel = UIManager.Instance.GetObjByGameState(GameState.SevenSignPanel)!.Get<SevenSignPanel>()!;
        // Tabs count from 0, so index 6 is the seventh day. A day beyond the last must not leave
        // the page without a chosen tab.
        Assert.Equal(6, panel.Tabs.FindIndex(tab => tab.SelectedImage.ActiveSelf));
    }

    [Fact]
    public void ADayIsFinishedOnceAllItsTasksAreClaimed()
    {
        using var stage = new PanelStage();
        var days = SevenSignManager.Instance;
        // The tasks are marked as received before the page opens, so it has to show the finished
        // day from the data alone.
        days.GetPlayerTaskDataListByDayIndex(1).ForEach(task => task.Adopt(new() { status = SevenSignStatus.Received }));
        stage.Panels.ShowUI(GameState.SevenSignPanel);
        stage.App.Run(1);
        var panel = stage.Panels.GetObjByGameState(GameState.SevenSignPanel)!.Get<SevenSignPanel>()!;
        // The second day is checked too, as its tasks are untouched and a page that marks each tab
        // would otherwise pass.
        Assert.Equal([true, false], panel.Tabs.Take(2).Select(tab => tab.FinishImage.ActiveSelf));
    }

    [Fact]
    public void ATaskFinishedOnAScreenAboveCanBeClaimedAtTheReturn()
    {
        using var game = new TestGame(PlayerStage.Rich);
        game.Open(GameState.SevenSignPanel);
        game.App.RunUntilIdle();
        // A rich player may have rewards waiting already, so the test compares with this count
        // instead of expecting a fixed number.
        var claims = game.Hand.Sight.FindAll("ReceiveButton").Count(button => button.IsActive);
        UIManager.Instance.ShowCharactersPanelByEnterType((int)CharacterEnum.LILI);
        game.App.RunUntilIdle();
        // The first four clicks raise LILI's level, and the last two close both character screens.
        // The page stays open beneath them and has to notice the finished task when it is in front
        // again.
        string[] way = ["item1", "BtnLevelUp", "UpBtn", "LevelUpObj", "CharacterDetailsPanel/CloseBtn", "CharactorsPanel/BackBtn"];
        foreach (var button in way)
        {
            game.Hand.Click(button);
            game.App.Run(2);
        }

        Assert.True(game.Hand.Sight.FindAll("ReceiveButton").Count(button => button.IsActive) > claims);
    }

    [Fact]
    public void TheBackKeyClosesAnExplanationBeforeItsScreen()
    {
        using var game = new TestGame(PlayerStage.New);
        game.Open(GameState.SevenSignPanel);
        game.App.RunUntilIdle();
        var panel = UIManager.Instance.GetObjByGameState(GameState.SevenSignPanel)!.Get<SevenSignPanel>()!;
        // The second round shows that an explanation closed by the key can be opened again.
        for (var tries = 0; tries < 2; tries++)
        {
            game.Hand.Click("Tile");
            game.App.Run(0.5f);
            Assert.True(panel.Tip.Owner.IsActive);
            game.Hand.Key(Key.Back);
            game.App.Run(0.5f);
            Assert.False(panel.Tip.Owner.IsActive);
            Assert.True(UIManager.Instance.IsOpenPanel(GameState.SevenSignPanel));
        }
    }

    [Fact]
    public void WhoOwnsTheModelOfTheLastBoxGetsCoinsForIt()
    {
        const int coinsInTheBox = 1000, coinsPerPiece = 100;
        using var game = new TestGame(PlayerStage.Rich);
        var (player, box) = (PlayerDataManager.Instance, SevenSignManager.Instance.Boxes[^1]);
        // Tokens and ownership are set before the page opens, so that it already finds the last
        // box affordable and its model owned.
        Purse.Set(GoodsType.SevenSignToken, box.NeedToken);
        player.SetUnlockState(box.RewardLevel, true);
        game.Open(GameState.SevenSignPanel);
        game.Hand.Click(game.Hand.Sight.FindAll("Tile")[2]);
        game.App.Run(1);
        // Read after the box is opened and right before the claim, so the difference at the end
        // comes from the claim.
        var coins = player.GetGoods(GoodsType.Coin);
        game.Hand.Click("ReceiveBtn");
        game.App.Run(1.7f);
        // The model is replaced by 100 coins for each of its pieces. One of 50 pieces would bring
        // 5,000, and with the 1,000 in the box the player would gain 6,000.
        var instead = player.GetLevelDataById(box.RewardLevel)!.Value.PieceNum * coinsPerPiece;
        var bag = UIManager.Instance.GetObjByGameState(GameState.SevenSignGiftBagPanel)!;
        // The amount has to be read while the gift bag is still open; three seconds later the page
        // is in front again.
        Assert.Contains(Texts.Times(instead), bag.GetAllBelow<Text>().Select(text => text.Text));
        game.App.Run(3);
        Assert.Equal(coins + coinsInTheBox + instead, player.GetGoods(GoodsType.Coin));
        Assert.Equal(GameState.SevenSignPanel, UIManager.Instance.GetCurrentState());
    }

    [Fact]
    public void AClaimAfterTheLastDayEndsThePage()
    {
        using var game = new TestGame(PlayerStage.Rich);
        game.Open(GameState.SevenSignPanel);
        SevenSignManager.Instance.ApplyOpenState(new() { redPoint = 0 });
        Assert.True(SevenSignManager.Instance.IsRedPoint()); // The device knows better.
        // The bad line lasts just for this click, so the claim is refused with the code for days
        // that are over. Confirming the message must then close the page and lead home.
        using (new BadLine(game.App) { Code = NetWorkErrorCode.SEVEN_TASK_NO_TIMES, Fault = LineFault.Refusal })
            game.Hand.Click("ReceiveButton");
        game.App.Run(1);
        game.Hand.Click("YesBtnObj");
        game.App.Run(1);
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.SevenSignPanel));
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.MyWorld));
    }

    [Fact]
    public void TheTaskOfTheExpeditionsOpensThemAboveThePage()
    {
        using var game = new TestGame(PlayerStage.Rich);
        game.Open(GameState.SevenSignPanel);
        SevenSignRoutes.Follow(SevenSignTaskType.JoinMystery);
        game.App.Run(1);
        Assert.Equal(GameState.MysteryPanel, UIManager.Instance.GetCurrentState());
        // The expeditions lie above the page, so the back key must uncover it instead of leading
        // home.
        game.Hand.Key(Key.Back);
        game.App.Run(1);
        Assert.Equal(GameState.SevenSignPanel, UIManager.Instance.GetCurrentState());
    }

    [Fact]
    public void WhoMissedTheDaysIsGivenTheirCharactersOnce()
    {
        using var game = new TestGame(PlayerStage.FirstCity);
        // This flag of the account remembers that the dialog was shown. It is cleared before the
        // restart, as the offer would otherwise not come.
        new StoredBool("HadShowReceiveCharPieceKey", KeyStore.Account).Value = false;
        TimeManager.Skip(TimeSpan.FromDays(15));
        game.Restart();
        Assert.True(IsOfferedAtHome(game));
        var dialog = UIManager.Instance.GetObjByGameState(GameState.SevenSignCharPieceReceiveDialog)!;
        Assert.Equal(
            Texts.Get(TextId.MorePiecesOf, "Suzu & Greta"), dialog.Get<SevenSignCharPieceReceiveDialog>()!.ContentText.Text);
        // The pieces must really have arrived, enough to unlock YUKATE, and not just be named in
        // the text.
        Assert.True(CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.YUKATE)!.IsCanUnlock());

        game.Restart();
        Assert.False(IsOfferedAtHome(game));
    }

    [Fact]
    public void WhoHasTheCharactersOfTheDaysIsNotOfferedThem()
    {
        using var game = new TestGame(PlayerStage.FirstCity);
        new StoredBool("HadShowReceiveCharPieceKey", KeyStore.Account).Value = false;
        foreach (var character in new[] { CharacterEnum.YUKATE, CharacterEnum.BEERGRIL })
            CharacterDataManager.Instance.GetCharacterDataById(character)!.AvatarUnlockList.Add(CharacterForm.First);

        TimeManager.Skip(TimeSpan.FromDays(15));
        // The data of the days is requested anew in the running game, where the two characters
        // were just added, instead of after a restart.
        SevenSignManager.Instance.RequestSevenSignGlobalData(SendOptions.Silent);
        game.Settle(1);
        Assert.False(IsOfferedAtHome(game));
    }

    /// <summary>What else greets the player comes first.</summary>
    private static bool IsOfferedAtHome(TestGame game)
    {
        // Comes home up to five times and stops as soon as the dialog is open. A false result
        // therefore means that it stayed away through all five returns, not just that something
        // else came first.
        for (var returns = 0; returns < 5 && !UIManager.Instance.IsOpenPanel(GameState.SevenSignCharPieceReceiveDialog); returns++)
        {
            UIManager.Instance.HideAllBut(GameState.MyWorld);
            UIManager.Instance.ShowUI(GameState.MyWorld);
            game.App.Run(3);
        }

        return UIManager.Instance.IsOpenPanel(GameState.SevenSignCharPieceReceiveDialog);
    }
}
