/*
 * Checks how the daily draw treats its featured kit before, during and after its run, and which
 * kits, posters and questions it shows then. Most tests change the state on the device, through
 * SetBanner, ApplyOpenState or Adopt, and then read the manager or the open panel. In these calls
 * -1 keeps the present value, while 0 as the kit takes the featured kit away. Tests about the
 * poster first reset the mark that it has been seen, as it would otherwise hide the result.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Anniversary;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The featured kit of the daily draw around its end, and days with fewer kits.</summary>
public sealed class DailyGachaBannerTests : DailyGachaTest
{
    private static Kit Featured => (Kit)Daily.Banner.KitId;

    [Fact]
    public void AnExtendedBannerCountsDownToItsEnd()
    {
        const int Extension = 8;
        // A banner that has ended still counts as active while its extension lasts; here 8 seconds
        // give 8000 milliseconds.
        SetBanner(ActivityOpenStateEnum.Ended, Extension);
        Assert.Equal((true, false), (Daily.IsUpActivated(Featured), Daily.IsEnd(Featured)));
        Assert.Equal(Extension * 1000, Daily.Banner.MillisecondsLeft);

        Ui.ShowUI(GameState.DailyGachaPublicityPanel, UIGroup.SECOND);
        Settle();
        var time = Panel<DailyGachaBodyInfoController>(GameState.DailyGachaPublicityPanel).ActivityTimeText;
        Assert.StartsWith(Texts.Get(TextId.DailyDrawTimeLeft), time.Text);
        // The wait lasts as long as the extension, and the open panel has to change its text by
        // itself, without a new state from outside.
        Settle(Extension);
        Assert.Equal(Texts.Get(TextId.KitActivityEnded), time.Text);

        SetBanner(ActivityOpenStateEnum.Ended);
        Assert.Equal((false, true), (Daily.IsUpActivated(Featured), Daily.IsEnd(Featured)));
    }

    /// <param name="isNew">1 for a kit that has never been featured before.</param>
    /// <param name="state">The state of the banner.</param>
    /// <param name="isOver">Whether the kit counts as missed.</param>
    [Theory]
    [InlineData(1, ActivityOpenStateEnum.UnStarted, false)]
    [InlineData(0, ActivityOpenStateEnum.UnStarted, true)]
    [InlineData(0, ActivityOpenStateEnum.Started, false)]
    [InlineData(1, ActivityOpenStateEnum.Ended, true)]
    public void AKitThatComesAgainIsOverUntilThen(int isNew, ActivityOpenStateEnum state, bool isOver)
    {
        // All rows are changed, so the result does not depend on which kit happens to be featured.
        foreach (var row in LocalModelManager.Instance.DailyGacha_dailyGachaUpConfig.GetAllBeans()) row.IsNewKit = isNew;
        var (kit, character) = (Daily.Banner.KitId, Daily.Banner.CharId);
        SetBanner(state);
        // Before its start a returning kit counts as missed and a new one does not. Once the
        // banner has ended, even a new kit is over. Kit and character must have survived the
        // change of state.
        Assert.Equal((kit, character, isOver), (Daily.Banner.KitId, Daily.Banner.CharId, Daily.IsEnd(Featured)));
    }

    [Fact]
    public void ThePosterWaitsForTheVersionThatCanShowTheBanner()
    {
        new DailyGachaDebugOptions().ResetDailyGachaPoster();
        var version = NetWorkManager.Instance.GetCurrentVersionNum();
        foreach (var (needed, isNews) in new[] { (version, true), (version + 1, false) })
        {
            // The needed version may equal the game's own; one higher already holds the poster
            // back.
            Daily.GetActivityOpenStateData()!.version = needed;
            Assert.Equal(isNews, Daily.HasNews);
        }
    }

    /// <param name="kits">How many regular kits the day has.</param>
    /// <param name="isFeatured">Whether the featured kit runs.</param>
    /// <param name="shown">How many kits take turns in all.</param>
    [Theory]
    [InlineData(0, false, 1)]
    [InlineData(1, false, 1)]
    [InlineData(1, true, 2)]
    [InlineData(5, false, 3)]
    public void UpToThreeRegularKitsTakeTurnsWithTheFeaturedOne(int kits, bool isFeatured, int shown)
    {
        Enter();
        int[] regular = [34, 53, 26, 45, 49];
        // The list names the featured kit along with the regular ones, and -1 leaves the banner
        // running as it was.
        Daily.ApplyOpenState(new() { kitIds = [Daily.Banner.KitId, .. regular.Take(kits)], upKitId = -1, upCharId = -1, upOpenState = -1 });
        Assert.True(Daily.Banner.IsRunning);
        var carousel = Panel<KitCarousel>(GameState.DailyGachaPanel);
        // At most three regular kits take part, so five give 3. One regular kit with the featured
        // one gives 2, and even without regular kits one card remains.
        carousel.Show(isFeatured, firstRegular: 0);
        HashSet<Kit> seen = [];
        for (var turn = 0; turn < 6; turn++)
        {
            // The set counts each kit once, however often it returns, and six turns leave room for
            // all three to come round.
            seen.Add(carousel.ShownKit);
            Game.Settle(5);
            // After each wait exactly one card may be active, with its heading fully opaque, so
            // that no change is left half done.
            var card = Assert.Single(carousel.Regular.Append(carousel.Featured), card => card.Owner.ActiveSelf);
            Assert.Equal(1, card.Find("Heading")!.GetOrAdd<PanelGroup>().Alpha);
        }

        Assert.Equal(shown, seen.Count);
    }

    [Fact]
    public void TheQuestionBeforeTenDrawsComesBackWhenItsTickIsTakenAway()
    {
        Enter();
        // The tick is set and taken away again before the no, so the next click must ask once
        // more. With the tick left in place, as below, it draws at once.
        Click("SceneTenBtn", "SkipQuestion/Check", "SkipQuestion/Check", "NoBtn", "SceneTenBtn");
        Assert.True(Ui.IsOpenPanel(GameState.DailyGachaConfirmTenTenHunch));
        Click("SkipQuestion/Check", "NoBtn", "SceneTenBtn");
        Assert.False(Ui.IsOpenPanel(GameState.DailyGachaConfirmTenTenHunch));
        CloseResults();
    }

    [Fact]
    public void PrizesThatTheGamesEndHasHiddenAreShownAtTheNextVisit()
    {
        Enter();
        Click("SceneTenBtn", "YesBtn");
        // The game ends after the draw but before its results are closed, so they have to come up
        // when the panel is next opened.
        Game.Restart();
        Ui.ShowUI(GameState.DailyGachaPanel);
        Settle();
        CloseResults();
        Assert.True(Daily.Data!.getNum > 0);
    }

    [Fact]
    public void ADayWithoutAFeaturedKitListsOnlyTheRegularOnes()
    {
        Assert.Equal((false, true), (Daily.IsUpActivated((Kit)Daily.KitIds[0]), Daily.IsUpActivated(Featured)));
        Assert.Equal(Texts.Get(TextId.DailyDrawFeaturedRules), Daily.Rules);
        // Without a featured kit the rules change, and the full lists of kits and characters
        // shrink to the regular ones.
        Daily.Banner.Adopt(kit: 0, character: 0, (int)ActivityOpenStateEnum.Ended, 0, 0, extensionSeconds: 0);
        Assert.Equal(Texts.Get(TextId.DailyDrawRules), Daily.Rules);
        Assert.Equal(Daily.KitIds, Daily.KitIdsAll);
        Assert.Equal(Daily.Chars, Daily.CharsAll);
    }

    [Fact]
    public void ACharacterComesWithTheDailyDrawWhileItIsInItAndItRuns()
    {
        WayOrigin[] origins = [WayOrigin.KitDialog, WayOrigin.PopPanel, WayOrigin.UnivPieceDialog];
        // The list is kept because the calls below replace it, and the character is its first
        // entry, so chars[1..] drops just that one.
        var (character, chars) = (CharacterDataManager.Instance.GetCharacterDataById(Daily.Chars[0])!, Daily.Chars);
        Assert.Equal(origins, Open());
        ReplaceCharacters(chars[1..]);
        // Outside the draw the character can still be had from the dialog for universal pieces,
        // but only while the event runs, as the empty list further down shows.
        Assert.Equal([WayOrigin.UnivPieceDialog], Open());
        ReplaceCharacters(chars);
        var model = new PuzzleGetType(PuzzleName.None, City.None, PlayMode.PlayMode_DailyGacha, (Kit)Daily.KitIds[0]);
        Assert.NotNull(PuzzleWays.Find(model));
        Daily.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Assert.Empty(Open());
        Assert.Null(PuzzleWays.Find(model));

        IEnumerable<WayOrigin> Open() =>
            origins.Where(origin => CharacterWays.IsAvailable(CharacterGetManner.DailyGaCha, character, origin));

        static void ReplaceCharacters(List<int> others) =>
            Daily.ApplyOpenState(new() { chars = others, upKitId = -1, upCharId = -1, upOpenState = -1 });
    }

    [Fact]
    public void ANewPlayerSeesNoPosterOverTheCities()
    {
        new DailyGachaDebugOptions().ResetDailyGachaPoster();
        var offer = PopupWindowManager.Instance.Offers[GameState.DailyGachaPublicityPanel];
        Ui.ShowUI(GameState.MainUI);
        // The offer must refuse while MainUI is open and succeed once it is hidden, with nothing
        // else changed between the two tries.
        Assert.False(offer.TryShow());
        Ui.HideUI(GameState.MainUI);
        Assert.True(offer.TryShow());
    }

    /// <param name="isSame">Whether the anniversary, which goes on for a few bought days, has the featured kit.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheAnniversaryPresentsItsKitInPlaceOfThePoster(bool isSame)
    {
        new DailyGachaDebugOptions().ResetDailyGachaPoster();
        var anniversary = AnniversaryManager.Instance;
        anniversary.Data.kitIds = [1, 2, isSame ? Daily.Banner.KitId : 3];
        Assert.True(Daily.HasNews);
        // The anniversary has ended but has 60,000 seconds of delay left, which keeps it going.
        // Only then, and only if it has the same kit, does it take the place of the poster.
        anniversary.Adopt(new AnniversaryArenaData { openState = (int)ActivityOpenStateEnum.Ended, actDelayLeftSec = 60_000 });
        Assert.Equal(!isSame, Daily.HasNews);
    }

    [Fact]
    public void ADrawThatNeedsANewerGameSaysSoAndCloses()
    {
        // The needed version lies far above the game's own, so the panel has to ask for an update
        // and close after the yes.
        var state = new DailyGachaConfigData { version = 99_999, upKitId = Daily.Banner.KitId };
        Answer(NetMessageId.DAILY_GACHA_DATA_CONFIG, state, () =>
        {
            Ui.ShowUI(GameState.DailyGachaPanel);
            Settle();
        });
        Assert.Contains(Texts.Get(TextId.DailyDrawUpdate), DialogText);
        Click("YesBtnObj");
        Assert.False(Ui.IsOpenPanel(GameState.DailyGachaPanel));
    }

    private static void SetBanner(ActivityOpenStateEnum state, int extensionSeconds = 0) =>
        Daily.Banner.Adopt(kit: -1, character: -1, (int)state, 0, 0, extensionSeconds);
}
