/*
 * Plays through the anniversary: the arena marks, the diamond targets, the packs, the daily draw
 * and the extra days that can be bought. The constructor starts the round for a rich player, and
 * the debug options fight battles and open the parade. Tests often edit the data held by the
 * managers and then raise EntranceChanged, which makes an open page redraw. Part of the state
 * belongs to FestivalManager, which holds the diamond targets and offers, so some tests change
 * both managers.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Anniversary;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Arena;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The arena's celebration, whose battles are fought by its debug options.</summary>
public sealed class AnniversaryTests : ActivityTest
{
    private readonly AnniversaryDebugOptions options = new();

    public AnniversaryTests()
        : base(PlayerStage.Rich) => StartRound(ActivityOpenStateType.Anniversary);

    private static AnniversaryManager Anniversary => AnniversaryManager.Instance;

    [Fact]
    public void ATapOnAReachedMarkPaysOnceAndANewModelIsRevealed()
    {
        // The fights of two days bring the points past the mark at 24, which is claimed below.
        for (var day = 0; day < 2; day++)
        {
            options.FightForParade();
            Settle();
            SkipTo(TimeManager.Now.AddDays(1));
            Settle();
        }

        options.ShowParadeTrack();
        Settle();

        // It opens at the first mark that can be taken.
        Assert.True(Game.Hand.Sight.CanTouch($"Point{Anniversary.Data.arenaTokenTasks[0].maxNum}/ReceiveBtn"));
        // The track opens further up, so the mark at 24 has to be scrolled into reach first.
        Game.Hand.Wheel("ArenaTrack(Clone)", 12);
        Settle();
        // The refused tap must leave the mark claimable, as the next tap on the same button is the
        // one that pays.
        ClickRefused("Point24/ReceiveBtn");
        Click("Point24/ReceiveBtn");
        Assert.True(Ui.IsOpenPanel(GameState.AnniversaryLevelRewardPanel));
        Assert.True(Player.GetIsUnlocked((PuzzleName)8144));
        Assert.Equal(AnniverTaskStatus.Exchanged, ArenaManager.Instance.GetAnniverTaskDataByMaxNum(24)?.taskStatus);

        // The reward is put away and the mark tapped again: no reward panel may open. Other marks
        // are still unpaid, so the track as a whole is not finished.
        Click("GetRewardBtn", "Point24/ReceiveBtn");
        Assert.False(Ui.IsOpenPanel(GameState.AnniversaryLevelRewardPanel));
        Assert.False(Anniversary.IsArenaTaskFinished());
        options.ShowParadeTrack();
    }

    [Fact]
    public void TheParadeLeadsToTheArenaAndBack()
    {
        options.OpenParade();
        Settle();

        // More points than the next mark needs fill its bar, and no more.
        Anniversary.Data.arenaScoreTotal = 999;
        // Editing the data does not redraw the page; this event does.
        Anniversary.EntranceChanged.Raise();
        var next = Anniversary.Data.arenaTokenTasks[0].maxNum;
        Assert.Equal(Texts.Progress(next, next), Panel<Anniversary2ArenaItem>(GameState.AnniversaryMainPanel).ProgressText.Text);

        Game.Hand.Click("goBtnObj");
        Settle(2);
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.ArenaPanel), Ui.IsOpenPanel(GameState.AnniversaryMainPanel)));

        // The main panel was closed on the way to the arena, so Back has to open it again instead
        // of going home.
        Ui.Back(GameState.ArenaPanel);
        Assert.Equal(GameState.AnniversaryMainPanel, Ui.CurrentScreen);
    }

    [Fact]
    public void TheWayBackFromTheKitOfTheDiamondTargetsKeepsTheirPlace()
    {
        options.OpenParade();
        Settle();
        // Scrolls away from the position the page opens at. Otherwise a page that forgot its place
        // would pass unnoticed.
        Game.Hand.Wheel("ScrollViewObj", -12);
        Settle();
        var place = Targets();
        Game.Hand.Click("KitDetailBtn");
        Settle(2);
        Game.Hand.Key(Key.Back);
        Settle();
        // The last argument is the tolerance, so a shift of up to one unit is accepted.
        Assert.Equal(place, Targets(), 1f);

        float Targets() => Game.Hand.Sight.Find("DiamondConsumeObj").Rect!.ScreenArea.Centre.Y;
    }

    [Fact]
    public void ABoxInAPackCanBeLookedAtAndIsOpenedAtOnce()
    {
        options.OpenParade();
        Settle();
        Game.Hand.Wheel("ScrollViewObj", -4);
        Settle();
        Click("EventGift2/PreviewBtn");
        // A preview offers nothing to receive. After the purchase the same panel must open by
        // itself, as soon as the payment's dialog is confirmed.
        Assert.False(Game.Hand.Sight.CanTouch("receiveBtnObj"));
        Click("FestivalSelfChosePanel/CloseBtn", "EventGift2/BuyBtn", "PaymentSheet/ConfirmBtn", "CommonDialog/YesBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.FestivalSelfChosePanel));
    }

    [Fact]
    public void TheKitsBelongToItUntilTheBoughtDaysAreOverToo()
    {
        Assert.Equal((true, false), (Anniversary.IsActivated(Kit.OakVillage), Anniversary.IsActivated(Kit.Showa)));
        // Without a kit, IsEnd asks about the event; with one, it asks about that kit, and a kit
        // that is not part of the event counts as ended even while the event runs.
        Assert.Equal((false, false, true), (Anniversary.IsEnd(), Anniversary.IsEnd(Kit.OakVillage), Anniversary.IsEnd(Kit.Showa)));
        options.OpenParade();
        Settle();
        Assert.False(Panel<AnniversaryMainPanel>(GameState.AnniversaryMainPanel).EndObj.ActiveSelf);

        // Past the regular end but before any extra days are bought: the kits are inactive and no
        // kit is left for the daily draw. Buying days through EndObj must turn both answers round
        // again.
        SkipTo(Anniversary.EndDate.AddHours(1));
        Settle();
        Assert.Equal((false, true), (Anniversary.IsActivated(Kit.OakVillage), Anniversary.IsEnd()));
        Assert.Equal(0, Anniversary.GetDailyGachaKitId());
        Click("EndObj/BuyBtn", "PaymentSheet/ConfirmBtn", "CommonDialog/YesBtnObj");
        Assert.Equal((true, false), (Anniversary.IsActivated(Kit.OakVillage), Anniversary.IsEnd()));

        // Seven days later the bought time is over as well. Now the page closes with a message,
        // and the event no longer lists any kits.
        SkipTo(TimeManager.Now.AddDays(7));
        Settle();
        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText);
        Click("YesBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.MyWorld));
        Assert.Empty(Anniversary.KitIds);
    }

    [Fact]
    public void MoreDaysAreSoldOnlyToWhomSomethingIsLeftToWin()
    {
        SkipTo(Anniversary.EndDate.AddHours(1));
        Assert.True(Anniversary.IsCanBuyDelay());

        var (marks, festival) = (Anniversary.Data.arenaTokenTasks, FestivalManager.Instance.Data);
        // Three things can be left to win: arena marks, diamond targets and festival offers. Each
        // step leaves fewer of them: first all three, then the targets alone, then the offers
        // alone, and each time more days may be bought. Only with nothing left is the sale refused
        // and the event really over.
        Anniversary.Data.arenaTokenTasks = marks.ConvertAll(mark => mark with { taskStatus = AnniverTaskStatus.Exchanged });
        // Kept aside so that the offers can be put back once the targets are used up.
        var offers = festival.surplusSumList;
        festival.surplusSumList = [];
        Assert.True(Anniversary.IsCanBuyDelay());
        festival.totalConsumeTaskList =
            festival.totalConsumeTaskList.ConvertAll(target => target with { taskStatus = FestivalTaskStatus.Exchanged });
        festival.surplusSumList = offers;
        Assert.True(Anniversary.IsCanBuyDelay());
        festival.surplusSumList = [];
        Assert.Equal((false, true), (Anniversary.IsCanBuyDelay(), Anniversary.IsReallyEnd()));
    }

    [Fact]
    public void TheEndIsToldWhenTheStateOfALaterDayComesFirst()
    {
        options.OpenParade();
        Settle();
        // Leaps in one step over the end and over the days that could have been bought, so the
        // open page gets no answer for the time between.
        TimeManager.Skip(Anniversary.EndDate.AddDays(30) - TimeManager.Now);

        // The end is told once, however often the server's answers change the entrance.
        for (var answer = 0; answer < 2; answer++) Anniversary.EntranceChanged.Raise();
        Settle();
        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText);
        Click("YesBtnObj");
        // A second dialog, queued by the second raise, would show up here after the first was
        // confirmed.
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));
    }

    [Fact]
    public void AFinishedArenaTrackMovesToTheEndOfThePage()
    {
        var marks = Anniversary.Data.arenaTokenTasks;
        // ConvertAll builds a new list of copies, so marks keeps its former content and serves
        // again for the second state below.
        Anniversary.Data.arenaTokenTasks = marks.ConvertAll(mark => mark with { taskStatus = AnniverTaskStatus.CanExchange });
        Assert.True(Anniversary.IsShowRedPoint());
        options.OpenParade();
        Settle();
        var page = Panel<AnniversaryMainPanel>(GameState.AnniversaryMainPanel);
        var arena = Panel<Anniversary2ArenaItem>(GameState.AnniversaryMainPanel);
        Assert.Equal((true, false), (arena.GoBtnObj.ActiveSelf, arena.HasFinishedObj.ActiveSelf));

        Anniversary.Data.arenaTokenTasks = marks.ConvertAll(mark => mark with { taskStatus = AnniverTaskStatus.Exchanged });
        Anniversary.EntranceChanged.Raise();
        Assert.Equal((false, true), (arena.GoBtnObj.ActiveSelf, arena.HasFinishedObj.ActiveSelf));
        // The last child of its parent is the item at the end of the page.
        Assert.Equal(page.ArenaItemObj, page.ArenaItemObj.Parent!.Children[^1]);
        Assert.False(Anniversary.IsShowRedPoint());
    }

    [Fact]
    public void WithoutTheOtherDrawsTheParadeShowsNothingOfThem()
    {
        GachaManager.Instance.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        DailyGachaManager.Instance.Banner.Adopt(-1, -1, (int)ActivityOpenStateEnum.Ended, 0, 0, 0);
        // Asks for the draw's tab although both draws are over. The page must fall back to the
        // anniversary tab and hide the other one.
        Anniversary.ShowAnniversaryUIByType(AnniversaryUIType.Gacha);
        Settle();
        var page = Panel<AnniversaryMainPanel>(GameState.AnniversaryMainPanel);
        Assert.Equal((true, false), (page.AnniversaryPage.ActiveSelf, page.GachaTabObj.Owner.ActiveSelf));
        Assert.Empty(page.Owner.GetAllBelow<Anniversary2DailyGachaItem>());
        var track = page.Owner.GetBelow<AnniversaryLevelExchange>()!;
        // Calls the button's handler directly. The way to the draws has to end in a toast and not
        // in an empty panel.
        track.OnGotoGachaBtnClick();
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.GachaPanel));
        Assert.Equal(Texts.Get(TextId.TaskNotOpenYet), ToastText);
    }

    [Fact]
    public void TheDiamondTargetsNameTheirKitIfTheyHaveOne()
    {
        options.OpenParade();
        Settle();
        var track = Panel<AnniversaryLevelExchange>(GameState.AnniversaryMainPanel);
        var kit = LevelNames.Of((Kit)FestivalManager.Instance.GetDiamondCostTotalKitId());
        Assert.Equal((Texts.Get(TextId.SpendForModels, kit), true), (track.DesText.Text, track.KitDetailBtn.ActiveSelf));
        // Zero means that the targets have no kit. The config row is changed in place and read
        // again when the event below redraws the track, which then names rewards in general and
        // hides the kit button.
        LocalModelManager.Instance.SpringEvent_SpringConfig.GetBeanById(FestivalManager.ID)!.Consumetheme = 0;
        FestivalManager.Instance.EntranceChanged.Raise();
        Assert.Equal((Texts.Get(TextId.SpendForRewards), false), (track.DesText.Text, track.KitDetailBtn.ActiveSelf));
    }

    [Fact]
    public void ADailyDrawWithoutACharacterShowsItsKitAlone()
    {
        // Character 0 means none. The picture is then hidden, while the kit's name stays.
        DailyGachaManager.Instance.Banner.Adopt(-1, character: 0, -1, 0, 0, 0);
        options.OpenParade();
        Settle();
        var draw = Panel<Anniversary2DailyGachaItem>(GameState.AnniversaryMainPanel);
        var kit = LevelNames.Of((Kit)DailyGachaManager.Instance.Banner.KitId);
        Assert.Equal((kit, false), (draw.KitNameText.Text, draw.CharacterImg.Owner.ActiveSelf));
    }

    [Fact]
    public void AParadeThatTheServerRefusesLeadsHome()
    {
        // Has to be in place before the parade is opened, as it is the request made on opening
        // that is refused.
        using var line = new BadLine(Game.App) { Fault = LineFault.Refusal };
        options.OpenParade();
        Settle();
        // The line works again before the dialog is confirmed, so the way home does not meet the
        // same refusal.
        line.Fault = LineFault.None;
        Click("YesBtnObj");
        Assert.Equal((false, true), (Ui.IsOpenPanel(GameState.AnniversaryMainPanel), Ui.IsOpenPanel(GameState.MyWorld)));
    }
}
