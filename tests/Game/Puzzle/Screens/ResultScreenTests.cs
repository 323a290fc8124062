using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Ads;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Pets;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Puzzle.Screens;

public sealed class ResultScreenTests : LevelScreenTest
{
    private const PuzzleName Model = PuzzleName.Christmas;

    private static int Coins => Player.GetGoods(GoodsType.Coin);

    private static int Owed => Play.Reward.Coins;

    private static int Relief => Store.GetInt(VideoRelief.CoinPuzzleKey, 0, KeyStore.Account);

    [Theory]
    [InlineData("RewardCoinBtn", 1, 10)]
    [InlineData("AdCoinBtn", 3, 9)]
    public void AFirstFinishPaysOnceAndLeavesTheLevel(string button, int factor, int videosLeft)
    {
        var before = OpenRewardPage();
        var expected = before + Owed * factor;
        Hand.Click(button);
        if (factor > 1) Hand.WatchVideo();
        AwaitExit();
        Assert.Equal((expected, videosLeft, 0), (Coins, Player.AdGetCoinCount, Relief));
    }

    [Fact]
    public void ATicketInPlaceOfTheVideoIsChargedWithTheCoins()
    {
        Own(GoodsType.AdTicket, 2);
        var expected = OpenRewardPage() + Owed * 3;
        Hand.Click("AdCoinBtn");
        Level.Wait(0.4f);
        Hand.Click("AdPropsBtn");
        AwaitExit();
        Assert.Equal((expected, 1, false), (Coins, Player.GetGoods(GoodsType.AdTicket), IsOpen(GameState.AdPropsUsePanel)));
    }

    [Fact]
    public void AMonthCardBoughtOnTheRewardPageTriplesTheCoinsForOneOfItsTickets()
    {
        OpenRewardPage();
        var card = VipDataManager.Instance;
        card.BuyMonthCard(MonthCardEnterType.Result);
        ClickWhenShown("PaymentSheet/ConfirmBtn");
        Answer(yes: true);
        Level.Wait(3);
        var expected = (Coins + Owed * 3, card.GetMonthCardTripleRewardLeftCount() - 1);

        var strip = App.World.FindComponent<RewardPage>()!.MonthCard;
        Hand.Click("MonthCard/TicketBtn");
        App.RunUntil(() => Coins == expected.Item1);
        Assert.Equal($"{expected.Item2}", strip.LeftCount.Text);
        var flight = App.World.FindComponent<CoinFlight>()!;
        App.Frames();
        Assert.InRange((flight.GoldAni.Position - flight.Source!.Position).Length(), 0, 1);
        AwaitExit();
        Assert.Equal(expected, (Coins, card.GetMonthCardTripleRewardLeftCount()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheCharacterButtonPlacesAndHidesTheLevelsCharacter(bool isReplayed)
    {
        var character = CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.LILI)!;
        character.UpdateInfo(new() { level = 1 });
        character.AvatarUnlockList.Add(CharacterForm.First);
        Open(PuzzleName.EightyDaysGlobe);
        if (isReplayed) Replay();
        FinishNow();
        Hand.Click("SetCharacter");
        ClickWhenShown("ActionBtn");
        App.RunUntil(() => CharacterLoadManager.Instance.CurrentGameObject.OrNone()?.IsActive == true);

        ClickWhenShown("SetCharacter");
        Assert.False(CharacterLoadManager.Instance.CurrentGameObject!.IsActive);
    }

    [Fact]
    public void AClaimOnTheDescriptionLeavesNoTimeForAVideoThatWouldNotPay()
    {
        Finish();
        var expected = Coins + Owed;
        Hand.Click("ClaimBtn");
        Level.Wait(0.5f);
        Assert.False(Hand.Sight.CanTouch("AdCoinBtn"));
        AwaitExit();
        Assert.Equal(expected, Coins);
    }

    [Fact]
    public void ADoubleTapThatClosesAJigsawClaimsNoCoins()
    {
        Finish();
        JigsawPuzzleManager.Instance.StartLevel((JigsawPuzzleEnumName)3, GameState.puzzleResultPanel, true, 30);
        App.RunUntil(() => IsOpen(GameState.JigsawPuzzlePanel));
        Hand.Click("JigsawPuzzlePanel/CloseBtn");
        Assert.False(Hand.Sight.CanTouch("ClaimBtn"));
        Level.Wait(0.6f);
        Assert.True(Hand.Sight.CanTouch("ClaimBtn"));
    }

    [Fact]
    public void AFailedVideoPaysNothingAndLeavesTheClaim()
    {
        var before = OpenRewardPage();
        Hand.Click("AdCoinBtn");
        Hand.WatchVideo(toItsEnd: false);
        Level.Wait(2);
        Assert.Equal((before, 0), (Coins, Relief));
        Assert.True(Hand.Sight.CanTouch("RewardCoinBtn"));
    }

    [Fact]
    public void EveryFourthResultIsALotteryWhichPaysTheMiddleWindowAndNothingElseWhileItTurns()
    {
        Player.AddAdRewardCoinCount(3);
        var (before, owed) = (OpenRewardPage(), Owed);
        Hand.Click("AdLotteryBtn");
        Hand.WatchVideo();
        App.RunUntil(() => Coins > before);
        Assert.False(Hand.Sight.CanTouch("NextLevel"));
        Hand.Key(Key.Back);
        var reels = App.World.FindComponent<LotteryReels>()!;
        var window = reels.Drum.Owner.GetAllBelow<Text>()[^2];

        AwaitExit();
        Assert.Equal($"×{(Coins - before) / (float)owed}", window.Text);
        Assert.Equal((2, 0), (Player.GetLotteryGetCoinCount(), Player.ShowAdRewardCoinCount));

        reels.Rest();
        Assert.False(reels.WinGlow.ActiveSelf);
    }

    [Fact]
    public void MembersPlayTheLotteryWithoutAVideo()
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        Player.AddAdRewardCoinCount(3);
        var before = OpenRewardPage();
        Hand.Click("VipLotteryBtn");
        AwaitExit();
        Assert.InRange(Coins - before, Owed * 5 + 1, int.MaxValue);
    }

    [Fact]
    public void AVideoThatWasNeverPaidIsOfferedAgainOnce()
    {
        var (before, owed) = (OpenRewardPage(), Owed);
        Store.SetInt(VideoRelief.CoinPuzzleKey, (int)Model, KeyStore.Account);
        Reopen();
        Level.Wait(3);
        Hand.Click("RewardCoinBtn");
        AwaitExit();
        Assert.Equal((before + owed, 0), (Coins, Relief));
    }

    [Theory]
    [InlineData(false, 9)]
    [InlineData(true, 10)]
    public void AVideoThatAnEarlierDayLeftUnpaidTakesNoneOfTodays(bool isOfEarlierDay, int videosLeft)
    {
        OpenRewardPage();
        Store.SetInt(VideoRelief.CoinPuzzleKey, (int)Model, KeyStore.Account);
        Player.IsCrossDayForAdCoin = isOfEarlierDay;
        Reopen();
        Level.Wait(3);
        Hand.Click("AdCoinBtn");
        Hand.WatchVideo();
        AwaitExit();
        Assert.Equal(videosLeft, Player.AdGetCoinCount);
    }

    [Fact]
    public void AKillDuringTheVideoLeavesThePlainCoinsToTheNextStart()
    {
        var expected = OpenRewardPage() + Owed;
        Hand.Click("AdCoinBtn");
        Hand.ChooseVideo();
        Assert.Equal((int)Model, Relief);
        KillAndRestart();
        Assert.Equal((expected, 0), (Coins, Relief));
    }

    [Fact]
    public void CoinsWhosePaymentFailedComeWithTheNextStart()
    {
        var expected = OpenRewardPage() + Owed;
        App.Get<LocalServer>().Stop();
        Hand.Click("RewardCoinBtn");
        Answer(yes: false);
        Answer(yes: true);
        AwaitExit();
        KillAndRestart();
        Assert.Equal(expected, Coins);
    }

    [Fact]
    public void CoinsThatWereNeverClaimedAreOfferedAgainOnce()
    {
        Finish();
        var (before, owed) = (Coins, Owed);
        Reopen();
        Assert.Equal(owed, Owed);

        Hand.Click("ContinueBtn");
        Level.Wait(3);
        Hand.Click("RewardCoinBtn");
        AwaitExit();
        Reopen();
        Assert.Equal((before + owed, 0), (Coins, Owed));
    }

    [Fact]
    public void AFullPurseStillFindsTheWayOut()
    {
        OpenRewardPage();
        Player.SetGoods(GoodsType.Coin, 999_999_999, 0, false);
        Hand.Click("RewardCoinBtn");
        AwaitExit();
    }

    [Fact]
    public void ALinkOutOfTheLevelPaysTheOwedCoinsFirst()
    {
        Finish();
        var expected = Coins + Owed;
        App.World.FindComponent<PuzzleResultPanel>()!.PayAndExit(false);
        AwaitExit();
        Assert.Equal(expected, Coins);
    }

    [Fact]
    public void MakingTheModelTheHomePagePaysItsCoinsAndLeadsThere()
    {
        Finish();
        var expected = Coins + Owed;
        var button = App.World.FindComponent<PuzzleResultPanel>()!.GuideMainTutorial;
        button.Owner.SetActive(true); // new players don't have it yet

        // The house is the home page, and the server refuses at first to change that.
        SmallHouseManager.Instance.AdoptLogin(SmallHouseManager.Instance.Data.Room, shownRoomId: 1);
        using (new BadLine(App) { Fault = LineFault.Refusal })
        {
            button.OnClickSetMainPage();
            Answer(yes: false);
            App.RunUntilIdle();
        }

        button.OnClickSetMainPage();
        Answer(yes: true);
        AwaitExit();
        WaitFor(GameState.MyWorld);
        Assert.Equal(expected, Coins);
    }

    [Fact]
    public void AFinishedLevelOwesNothingAndCanBeRebuilt()
    {
        OpenRewardPage();
        Assert.False(Hand.Sight.CanTouch("showMode/CloseBtn"));
        Hand.Click("RewardCoinBtn");
        AwaitExit();

        Reopen();
        Assert.True(Hand.Sight.CanTouch("showMode/CloseBtn"));
        var target = Play.CameraControl!.Target!;
        var height = target.Position.Y;
        Hand.Click("showMode/ReplayBtn");
        Answer(yes: true);
        App.RunUntil(() => BattlePanel.Current != null && BattlePanel.Current.Tray.Left > 0);

        // The result had lifted the model in the picture, by looking below it.
        Assert.True(target.Position.Y > height + 0.05f);
    }

    [Fact]
    public void TheFirstThreeSharesOfADayPay()
    {
        Finish();
        var before = Coins;
        for (var share = 1; share <= 4; share++)
        {
            Hand.Click("ShareButton");
            Answer(yes: true);
            App.RunUntil(() => Coins == before + 100 * Math.Min(share, 3));
            Level.Wait(3);
        }

        Assert.Equal(before + 300, Coins);
        Assert.False(App.World.FindComponent<ResultPictures>()!.CoinsIcon!.ActiveSelf);
    }

    [Fact]
    public void ThePlayerIsToldThatAPictureCannotBeWritten()
    {
        var folder = Path.Combine(App.Files.Data, "share");
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        File.WriteAllText(folder, "A file in the place of the folder");
        Finish();
        Hand.Click("ShareButton");
        WaitFor(GameState.CommonDialog);
        var message = UIManager.Instance.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!.BodyInfoText.Text;
        Assert.Equal(Texts.Get(TextId.AlbumSaveFailed), message);
        App.ExpectError("can't be saved");
        File.Delete(folder);
        Answer(yes: true);
    }

    [Theory]
    [InlineData("")]
    [InlineData("scenery/map")]
    public void TheCameraViewSavesAPictureWithOrWithoutADeviceCameraAndGivesTheSceneBack(string seen)
    {
        App.Get<DesktopCamera>().StandInPicture = seen;
        KitSettings.Channel = "cnArm";
        Finish();
        var camera = Play.CurrentCamera!;
        var before = (camera.Mask, camera.Clear);
        Hand.Click("CameraBtn");
        Level.Wait(0.5f);
        Assert.Equal((seen != "", seen == "" ? before.Clear : ClearMode.Color), (camera.Target != null, camera.Clear));
        if (seen == "") Answer(yes: true);

        Hand.Click("Photographic");
        Answer(yes: true);
        Hand.Click("CloseCameraBtn");
        Assert.Single(Directory.GetFiles(App.Get<Device>().Desktop.PicturesFolder, "*.png", SearchOption.AllDirectories));
        Assert.Equal((before, true), ((camera.Mask, camera.Clear), camera.Target == null));
        Assert.False(Play.CameraControl!.CanDoubleRefersToMobile);
        Assert.All(App.World.FindComponents<GetCameraPicture>(), capturer => Assert.NotNull(capturer.PictureStamp));
    }

    [Fact]
    public void AFlashThatWasCutOffDoesNotCoverTheCameraViewWhenItOpensAgain()
    {
        App.Get<DesktopCamera>().StandInPicture = "scenery/map";
        KitSettings.Channel = "cnArm";
        Finish();
        Hand.Click("CameraBtn");
        Level.Wait(0.5f);
        var flash = App.World.FindComponent<LiveCameraView>()!.Flash;
        flash.Restart();
        Hand.Click("CloseCameraBtn");
        Level.Wait(2);
        Hand.Click("CameraBtn");
        Level.Wait(0.5f);
        Assert.Equal(0, flash.Owner.Get<PanelGroup>()!.Alpha);
    }

    [Fact]
    public void ARecordIsNewOnItsFirstResultOnly()
    {
        Finish();
        Store.SetFloat($"{Model}_currentLevelTimeKey", 65);
        Play.SetNewRecord(true, beatsEarlier: true);
        Assert.Equal(DescriptionPage.FormatTime(65, isNewRecord: true), ShownTime());
        Assert.Equal(DescriptionPage.FormatTime(65, isNewRecord: false), ShownTime());

        string ShownTime()
        {
            Reopen();
            return App.World.FindComponent<DescriptionPage>()!.TotalTime.Text;
        }
    }

    [Fact]
    public void ATapEndsTheCelebrationOfANewRecord()
    {
        Finish();
        var badge = App.World.FindComponent<PuzzleResultPanel>()!.NewRecord;
        badge.Show(65);
        App.Run(0.5f);
        Assert.Equal(("01:05", true), (badge.NewRecordText.Text, badge.Owner.IsActive));
        Hand.Click(new System.Numerics.Vector2(270, 700));
        Assert.False(badge.Owner.IsActive);

        // The next one is seen after the last has faded.
        badge.Show(60);
        App.RunUntil(() => !badge.Owner.IsActive);
        badge.Show(55);
        App.Run(0.5f);
        Assert.Equal(1, badge.Get<PanelGroup>()!.Alpha);
    }

    [Theory]
    [InlineData(0, false, "")]
    [InlineData(65, false, "Time 01:05")]
    [InlineData(3725, false, "Time 01:02:05")]
    [InlineData(3725, true, "New record: 01:02:05")]
    public void TheTimeIsWrittenWithHoursOnlyWhenThereAreAny(int seconds, bool isRecord, string text) =>
        Assert.Equal(text, DescriptionPage.FormatTime(seconds, isRecord));

    private void ClickWhenShown(string button)
    {
        App.RunUntil(() => Hand.Sight.CanTouch(button));
        Level.Wait(0.5f);
        Hand.Click(button);
    }

    private void Finish(PuzzleName level = Model)
    {
        Open(level);
        FinishNow();
    }

    private void FinishNow()
    {
        Panel.OnHandleAutoPuzzle();
        AwaitResult();
    }

    private void Replay()
    {
        Play.Replay();
        Level.Wait(2);
    }

    private void Reopen()
    {
        if (Play.IsEnterBattle) Leave();
        Play.StartPuzzle(Model);
        AwaitResult();
    }

    private void AwaitResult()
    {
        RunUntilResultIs(open: true);
        Level.Wait(2);
    }

    /// <summary>Gives the coins that the player owns before the reward.</summary>
    private int OpenRewardPage()
    {
        Finish();
        Hand.Click("ContinueBtn");
        Level.Wait(3);
        return Coins;
    }

    private void AwaitExit()
    {
        RunUntilResultIs(open: false);
        Level.Wait(2);
        Assert.False(Play.IsEnterBattle);
    }

    private void RunUntilResultIs(bool open) => App.RunUntil(() =>
    {
        Level.Wait(0.1f);
        return UIManager.Instance.IsShown(GameState.puzzleResultPanel) == open;
    });
}
