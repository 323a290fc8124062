/*
 * Gives the client canned season answers, or closes a season it has loaded, and checks which
 * dialogs, toasts and panels follow. Visit enters the arena and lets the game settle, while a
 * canned answer holds only inside its using block, so later visits get the server's own reply. The
 * last test enters without settling, to leave while the entry is still under way.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>What players read when the arena does not let them in.</summary>
public sealed class ClosedArenaTests : ArenaTest
{
    [Theory]
    [InlineData("""{"seasonStatus":1,"seasonId":23,"frontSeasonId":22,"version":999999999}""", TextId.DailyDrawUpdate)]
    [InlineData("""{"seasonStatus":0,"seasonId":0,"frontSeasonId":0}""", TextId.ComingSoon)]
    public void AnArenaThatHasClosedSaysWhyAndIsAskedAgain(string season, int text)
    {
        using (Answer(NetMessageId.ARENA_GLOABLE_MESSAGE, $$"""{"code":0,"data":{{season}}}""")) Visit();
        Assert.Equal((Texts.Get(text), false), (DialogText, Panels.IsOpenPanel(GameState.ArenaPanel)));
        Hand.Click("CommonDialog/YesBtnObj");

        // The canned answer is gone by now, yet this visit still shows the old text. Only the
        // third visit finds the panel open.
        Visit();
        Assert.Equal(Texts.Get(text), DialogText);
        Hand.Click("CommonDialog/YesBtnObj");
        Visit();
        Assert.True(Panels.IsOpenPanel(GameState.ArenaPanel));
    }

    [Fact]
    public void AnUnlockedCityAsksWhetherAClosedArenaHasOpened()
    {
        using (Answer(NetMessageId.ARENA_GLOABLE_MESSAGE, """{"code":0,"data":{"seasonStatus":0}}""")) Visit();
        Assert.Equal((ArenaOpenState.REMOTE_NOTOPNE, false, (false, true)), State());
        Assert.False(Arena.IsRemoteNotOpen()); // There was no season yet that the next one could follow.
        // Nobody visits here: raising the event outside the using block is enough to move the
        // state from REMOTE_NOTOPNE to OPEN.
        Player.NextCityOpened.Raise();
        Game.Settle(3);
        Assert.Equal((ArenaOpenState.OPEN, true, (true, false)), State());

        (ArenaOpenState Arena, bool HasModels, (bool IsRunning, bool IsEnded)? Characters) State() => (
            Arena.IsOpen(), Arena.WayTo(PlayMode.PlayMode_Arena, Kit.CandyKingdom) is not null,
            ((ICharacterGiver)Arena).StateOf(ActivityTypeCharacterEnum.Arena, CharacterEnum.CANDY, Kit.CandyKingdom));
    }

    [Fact]
    public void BetweenSeasonsNobodyPlaysOrIsGreeted()
    {
        // The screen reads this same object, which is why "soon" turns up in the tip below.
        var season = ArenaBattlePlayerSetup.LoadSeason().data!;
        (season.leftBonusTimes, season.nextSeasonStartTime) = (0, "soon");
        Arena.SetArenaState(ArenaStatus.NOT_OPEN);
        Arena.SetShowCurrentTier(true);
        // A tier to show and a last visit one day back are set up, and still ArenaPanel must
        // remain the current state, with nothing opened over it.
        ArenaKeys.LastVisit.Set(TimeManager.Now.AddDays(-1));
        Panels.ShowUIWithInputData(GameState.ArenaPanel, UIGroup.FIRST, Arena.ArenaData);
        Game.App.Run(1);
        Assert.Equal(GameState.ArenaPanel, Panels.GetCurrentState());
        Assert.Equal(Texts.Get(TextId.ArenaNextSeasonStarts, "soon"), Screen.SeasonView.SeasonWillStartTip.Text);
        Assert.False(Hand.Sight.CanTouch("rankListBtn"));
        var ranking = KitRankBoard.Of((Kit)Arena.GetLevelKitId())!;
        Assert.False(ranking.IsOffered || ranking.IsLive);
        Screen.Tickets.BuyCountBtn.SetActive(true);
        foreach (var button in new[] { "playBtn", "buyCountBtn" })
        {
            Hand.Click(button);
            Assert.Equal((Texts.Get(TextId.ArenaNotStarted), false), (ToastText, Panels.IsOpenPanel(GameState.CommonDialog)));
            // Time passes between the buttons so that the first toast is not mistaken for the
            // second.
            Game.App.Run(3);
        }
    }

    [Fact]
    public void WhoHasLeftTheExploreTabStaysWhereTheyAre()
    {
        ArenaEntry.Visit();
        Panels.HideAllUI();
        Panels.ShowUI(GameState.MyWorld);
        Game.Settle(1);
        Assert.False(Panels.IsOpenPanel(GameState.ArenaPanel));
    }

    private void Visit()
    {
        ArenaEntry.Visit();
        Game.Settle(1);
    }
}
