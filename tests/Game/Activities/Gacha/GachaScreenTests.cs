/*
 * Plays through the gacha's screens as a player would: poster, wish, banners, details, the
 * finished collection and the change of rounds. Each test starts from the round that GachaTest has
 * begun, usually calls Enter to get past the wish, and then clicks named buttons and reads panels.
 * Gacha and State are the live manager and its data, so a test that writes to them, or lets Answer
 * replace a reply, changes what the screen shows next. Time moves only by skipping the game's
 * clock or letting the app run, which is why waits stand between a step and its check.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The screen of the gacha, its announcement and its end.</summary>
public sealed class GachaScreenTests : GachaTest
{
    [Fact]
    public void TheFilmComesOnceAndThePosterOnceADay()
    {
        new GachaDebugOptions().ForgetGachaPoster();
        Assert.True(GachaPublicity.ShowIfDue());
        Assert.True(Ui.IsOpenPanel(GameState.CGVideoPanel));
        // The film comes first, and StartBtn can be touched only when the poster has taken its
        // place, so the app runs for up to 30 seconds until then.
        Game.App.RunUntil(() => Sees("StartBtn"), seconds: 30);
        Click("GachaPublicityPanel/CloseBtn");
        Assert.False(GachaPublicity.ShowIfDue());

        SkipTo(TimeManager.Now.AddDays(1));
        // The new day may already have brought the poster up by itself. It is asked for only if
        // that has not happened, so both ways lead to StartBtn.
        if (!Ui.IsOpenPanel(GameState.GachaPublicityPanel)) Assert.True(GachaPublicity.ShowIfDue());
        Settle();
        Click("StartBtn");
        Assert.True(Ui.IsOpenPanel(GameState.GachaMakeWishPanel));
    }

    [Fact]
    public void AVisitTakesThePlaceOfTheDaysPoster()
    {
        new GachaDebugOptions().ForgetGachaPoster();
        Enter();

        // The poster was forgotten just before, so the flag tells of the visit and not of an
        // earlier showing.
        Assert.True(GachaPublicity.Shown.IsSet);
    }

    [Fact]
    public void TheNextRoundFollowsWithinSeconds()
    {
        var round = Gacha.Round;
        Enter();
        ActivityDialogs.GoHome();

        // This skips exactly to the end of the round, and the three seconds that follow are all
        // the game gets to begin the next one. The round number has to be read before, since the
        // manager moves on to the new round. The wish must be empty again afterwards.
        TimeManager.Skip(Gacha.EndDate - TimeManager.Now);
        Game.App.Run(3);

        Assert.Equal((true, round + 1, Kit.None), (Gacha.IsActivated(), Gacha.Round, Gacha.WishedKit));
    }

    [Fact]
    public void TheDetailsAreThoseOfTheKitInSight()
    {
        // The banners change by themselves. After this wait the second one is in view, hence the
        // index 1 below.
        const float SecondsToTheSecond = 5;
        Enter();
        Settle(SecondsToTheSecond);
        Click("GachaPanel/KitDetailBtn");
        Assert.Equal((Kit)Gacha.DetailsKits[1], Player.CurrentKit);
    }

    [Fact]
    public void ARoundWithOneKitAndNoCharacterHasOneBannerThatStays()
    {
        Enter();
        // The reply names one kit and no characters, so the screen has nothing to change to.
        Gacha.ApplyOpenState(new() { kitIds = [Gacha.KitIds[0]], endTime = State.endTime });
        // Six seconds are more than the banners need to move on to a second kit, so a banner that
        // did not stay would show here.
        Settle(6);
        var banners = Panel<GachaBanners>(GameState.GachaPanel);
        var banner = Assert.Single(banners.Owner.GetAllBelow<GachaKitView>());
        // A banner may lack the name text altogether. OrNone turns that into an empty string, so
        // both a missing and an empty name pass.
        Assert.Equal((banner.Kit, ""), (banners.ShownKit, banner.RoleNameText.OrNone()?.Text ?? ""));
        Assert.False(banner.RoleImg!.Owner.ActiveSelf);
        Assert.False(banner.TipInfoObj.OrNone()?.ActiveSelf ?? false);
    }

    [Fact]
    public void AReplyWithoutKitsKeepsTheKnownOnes()
    {
        Enter();
        var (kits, characters) = (Gacha.KitIds, Gacha.Chars);
        // The reply carries a selected kit and an end but no lists. State then holds that bare
        // reply, while the manager must go on with the kits and characters it had. No counts are
        // in it either, and the fill has to come out as 0.
        Answer(NetMessageId.GACHA_DATA_CONFIG, new GachaConfigData { selectId = kits[0], endTime = State.endTime }, () =>
        {
            Gacha.Load();
            Settle();
        });
        Assert.Empty(State.kitIds);
        Assert.Equal(kits, Gacha.KitIds);
        Assert.Equal(characters, Gacha.Chars);
        Assert.Equal(0, Panel<GachaPanel>(GameState.GachaPanel).Fill.FillAmount);
    }

    [Fact]
    public void WithoutAWishTheScreenTellsWhenTheFirstKitsModelIsCertain()
    {
        // Mode 0 is a gacha without a wish, so the entrance leads straight to the GachaPanel and
        // Enter, which clicks a wish button, would not fit here.
        Gacha.GetActivityOpenStateData()!.gachaMode = 0;
        Click("GachaEnter");
        Assert.Contains(LevelNames.Of((Kit)Gacha.KitIds[0]), Panel<GachaPanel>(GameState.GachaPanel).BtnTipText.Text);
    }

    [Fact]
    public void NobodyIsCalledToADrawThatIsWonOrOver()
    {
        Enter();
        new GachaDebugOptions().ForgetGachaPoster();
        // The two reasons for silence are tested apart. An empty gachaLess means nothing is left
        // to win; it is put back before the round is ended, so the second check rests on the end
        // alone.
        var left = State.gachaLess;
        State.gachaLess = [];
        Assert.False(GachaPublicity.ShowIfDue());
        State.gachaLess = left;
        Gacha.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Assert.False(GachaPublicity.ShowIfDue());
    }

    /// <param name="mayPlay">Whether the player has built enough models for the next round.</param>
    /// <param name="text">What the player reads.</param>
    [Theory]
    [InlineData(true, TextId.GachaNextRound)]
    [InlineData(false, TextId.ActivityEnded)]
    public void TheEntranceOfARoundThatHasJustEndedSaysSo(bool mayPlay, int text)
    {
        // With no levels completed the player does not qualify for the next round, so the dialog
        // speaks of the end instead of inviting.
        if (!mayPlay) Player.FirstWorldLevelCompleteCount = 0;
        Gacha.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Click("GachaEnter");
        Assert.False(Ui.IsOpenPanel(GameState.GachaMakeWishPanel));
        Assert.Contains(Texts.Get(text), DialogText);
        Click(Yes);
        // Yes closes the dialog in both cases, but it opens the choice of a wish only for a player
        // who may take part.
        Assert.Equal((mayPlay, false), (Ui.IsOpenPanel(GameState.GachaMakeWishPanel), Ui.IsOpenPanel(GameState.CommonDialog)));
    }

    [Fact]
    public void ACharacterComesWithTheDrawWhileItsKitIsInIt()
    {
        var character = CharacterDataManager.Instance.GetCharacterDataById(Gacha.Chars[0])!;
        Assert.Equal((false, true, CharacterGetManner.GaCha), Way());
        // The new state names only the second kit and its character. The first character thereby
        // drops out of the draw although the round goes on: its way counts as over, is not
        // offered, and the second form is sought in the daily draw.
        Gacha.ApplyOpenState(new() { kitIds = [Gacha.KitIds[1]], chars = [Gacha.Chars[1]] });
        Assert.Equal((true, false, CharacterGetManner.DailyGaCha), Way());

        (bool IsOver, bool IsOffered, CharacterGetManner? SecondForm) Way() => (
            CharacterWays.StatusOf(CharacterGetManner.GaCha, character)!.Value.IsEnded,
            CharacterWays.IsAvailable(CharacterGetManner.GaCha, character, WayOrigin.PopPanel),
            CharacterWays.WayToSecondForm(character)?.Manner);
    }

    [Fact]
    public void ABannerTellsWhatIsCertainAndWhatIsComplete()
    {
        Enter();
        var banner = Panel<GachaBodyInfoController>(GameState.GachaPanel);
        var prize = State.gachaLess.First(entry => entry.kitId == (int)banner.Kit);
        // One draw left has a text of its own, and from two on the number is put into the
        // sentence.
        foreach (var (draws, text) in new[] { (1, Texts.Get(TextId.CertainNextDraw)), (2, Texts.Get(TextId.CertainWithin, 2)) })
        {
            banner.Show(new() { gachaLess = [prize with { less = draws }] });
            Assert.Equal(text, banner.Owner.GetBelow<GachaPoolSlot>()!.ItemDesc.Text);
        }

        // Now the list speaks of another kit only. A kit without an entry of its own has nothing
        // left to win and counts as complete.
        banner.Show(new() { gachaLess = [prize with { kitId = Gacha.DetailsKits[1] }] });
        Assert.Equal(Texts.Get(TextId.GachaKitComplete), banner.IdleText.Text);
    }

    [Fact]
    public void TheRedDotComesBackWithTheFreeDraws()
    {
        Enter();
        // Two draws use up the day's free ones. The look into the shop comes before the check as
        // well, and the dot must then be out until the next day.
        for (var draw = 0; draw < 2; draw++)
        {
            Click("HardcoreButton");
            CloseResults();
        }

        Click("ShopBtn");
        Ui.HideAllUI();
        Assert.False(Gacha.IsShowRedPoint());

        SkipTo(TimeManager.Now.AddDays(1));
        Assert.True(Gacha.IsShowRedPoint());
    }

    [Fact]
    public void AFullCollectionPromptsForCharactersTurnsTicketsIntoCoinsAndOutlastsTheRound()
    {
        // At ten tickets a turn this is enough for 70 turns, so the loop below finishes the
        // collection with tickets to spare, and those are what the end exchanges.
        Own(Ticket, 700);
        Enter();
        while (!Gacha.IsFinished()) DrawUnseen();
        // Read after the last draw, since the exchange turns precisely this remainder into coins.
        var (tickets, coins) = (Player.GetGoods(Ticket), Player.GetGoods(GoodsType.Coin));
        Click("GachaPanel/BackBtn");
        Assert.True(RepeatGuide.Crystal.IsDue);

        Ui.HideAllUI();
        // Showing the panel afresh is what brings up the prompts for the characters, one for each
        // of four forms, and then the exchange.
        Ui.ShowUI(GameState.GachaPanel);
        Settle();
        for (var form = 0; form < 4; form++) Click("CommonGetPlayerPanel/CloseBtn");
        Click("receiveBtn");
        Settle(3);
        // Each ticket left becomes 1000 coins, so 30 tickets would add 30000.
        Assert.Equal((0, coins + tickets * 1000), (Player.GetGoods(Ticket), Player.GetGoods(GoodsType.Coin)));

        // Without tickets there is nothing more to exchange.
        Gacha.UnlockScreenClosed.Raise();
        Assert.False(Ui.IsOpenPanel(GameState.GachaEndExchangePanel));
        (State.giftRedPoint, State.freeTimes) = (0, 1);
        // A free draw is left here on purpose: once the collection is finished, even that must not
        // light the dot.
        Assert.False(Gacha.IsShowRedPoint());
        Click("GotoKitBtn");
        Assert.Equal((true, (Kit)Gacha.KitIds[0]), (Ui.IsOpenPanel(GameState.KitInfoPanel), Player.CurrentKit));
        Click("KitInfoPanel/closeBtn");

        // The crystal guide became due above. Both guides are finished by hand, so that neither is
        // pending when the next round is entered.
        RepeatGuide.Crystal.Finish();
        RepeatGuide.Piece.Finish();
        SkipTo(Gacha.EndDate.AddHours(1));
        Assert.Contains(Texts.Get(TextId.GachaNextRound), DialogText);

        Click(Yes, "WishBtn1", Yes);
        Click("GiftBtn");
        // The new round counts its draws from 0, while the collection stays as full as it was.
        Assert.EndsWith(" 0", TextOf("hasHunchTime"));
        Assert.Equal(State.totalNum, State.getNum);
    }

    [Fact]
    public void TheCrystalGuideWaitsForACharacterToShowItOn()
    {
        // Arming the guide is not enough by itself. It becomes due once a character of the gacha
        // has been unlocked, which the debug options do below.
        RepeatGuide.Crystal.Arm();
        Assert.False(GachaGuides.IsDue);

        var options = new CharacterDebugOptions { CharacterId = Gacha.Chars[0] };
        options.GivePieces();
        Settle();
        options.Unlock();
        Settle();

        Assert.True(GachaGuides.IsDue);
    }

    [Fact]
    public void WithoutAServerTheScreenLeadsHome()
    {
        // The server stops before the entrance is touched, so the request fails and the app must
        // run until the dialog offers to cancel. Cancelling has to end in my world, not on a
        // half-open gacha.
        Game.App.Get<LocalServer>().Stop();
        Click("GachaEnter");
        Game.App.RunUntil(() => Sees("CancelBtnObj"));
        Click("CancelBtnObj");

        Assert.False(Ui.IsOpenPanel(GameState.GachaPanel));
        Assert.True(Ui.IsOpenPanel(GameState.MyWorld));
    }
}
