/*
 * Opens the tower's tab in prepared situations and looks at which greeting panel comes up. Arrange
 * turns a word from a test's row into player state, Visit leaves to the world and opens the tab
 * again, and Front reads the one greeting on screen. Since what was shown or declined is
 * remembered between visits, the order of arranging and visiting is part of each expectation.
 */
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Activities;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Fortune;

/// <summary>What comes up by itself on the tower's tab.</summary>
public sealed class FortuneGreetingTests : ActivityTest
{
    // The pack of tickets is offered only in the last days of the event.
    private const int DaysOfTheTicketPack = 12;

    /// <summary>
    /// Front sees only the panels in this list, so a greeting that is not entered here goes
    /// unnoticed by the tests.
    /// </summary>
    private static readonly GameState[] greetings =
    [
        GameState.FortuneVipPanel, GameState.FortuneCompensationPanel, GameState.CommonBuyPanel, GameState.FortuneGetPlayerPanel,
        GameState.FortuneGuidePanel,
    ];

    public FortuneGreetingTests()
    {
        Unlock(FunctionIdType.Fortune);
        StartRound(ActivityOpenStateType.Fortune);
        Tower.ChangeKit(0);
    }

    private static FortuneManager Tower => FortuneManager.Instance;

    private static CharacterData Petra => Tower.Character!;

    /// <param name="reasons">What is true of the player, each of which brings a greeting alone.</param>
    /// <param name="first">What greets on the first visit, and on the next one of that day.</param>
    [Theory]
    [InlineData("", null, null)]
    [InlineData("member", GameState.FortuneVipPanel, GameState.FortuneVipPanel)]
    [InlineData("member, pack declined", null, null)]
    [InlineData("pieces", GameState.FortuneGetPlayerPanel, GameState.FortuneGetPlayerPanel)]
    [InlineData("no ticket", GameState.CommonBuyPanel, null)]
    [InlineData("no ticket, pieces", GameState.CommonBuyPanel, GameState.FortuneGetPlayerPanel)]
    [InlineData("member, no ticket", GameState.FortuneVipPanel, GameState.FortuneVipPanel)]
    [InlineData("all won, member, fragments", GameState.FortuneCompensationPanel, GameState.FortuneCompensationPanel)]
    [InlineData("all won, member", null, null)]
    [InlineData("fragments", null, null)]
    public void OnlyTheMostImportantGreetingComesAtEachVisit(string reasons, GameState? first, GameState? next)
    {
        // An unfinished guide goes before other greetings and would hide the one under test.
        Tower.SkipGuide();
        // Splitting "" gives a single empty reason, which matches no case in Arrange and so
        // changes nothing.
        foreach (var reason in reasons.Split(", ")) Arrange(reason);
        // A tuple is evaluated from left to right, so the first value belongs to the earlier
        // visit. With "no ticket, pieces" the pack comes first and, being offered once that day,
        // leaves the next visit to the pieces.
        Assert.Equal((first, next), (Visit(), Visit()));
    }

    [Fact]
    public void OtherGreetingsWaitUntilTheGuideIsFinished()
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        // The loop stops one short, so the last step is still open and the guide must greet before
        // the member's panel.
        for (var step = 0; step < FortuneManager.GuideSteps - 1; step++) Tower.FinishGuideStep(step);
        Assert.Equal(GameState.FortuneGuidePanel, Visit());
        Click("FortuneGuidePanel/button");
        // The member's panel follows the guide's last click directly, without another visit.
        Assert.Equal([GameState.FortuneVipPanel], greetings.Where(Ui.IsOpenPanel));
    }

    [Fact]
    public void ClosingTheWheelOffersTheCharactersFormOnlyOnce()
    {
        Tower.SkipGuide();
        Open(OverallActivityType.Fortune);
        // The pieces come only after the tab is open; earlier, the opening itself would already
        // have brought the offer.
        Arrange("pieces");
        foreach (var isOffered in new[] { true, false })
        {
            Click("WheelBtn", "TurnTablePanel/BackBtn");
            Assert.Equal(isOffered, Ui.IsOpenPanel(GameState.FortuneGetPlayerPanel));
            // The offer is put away so that the second pass can tell a new one from one left open.
            Ui.HideUI(GameState.FortuneGetPlayerPanel);
            Settle();
        }
    }

    /// <summary>
    /// SingleOrDefault throws when two greetings are open at once, so each reading also checks that
    /// they do not pile up. The cast makes "none" a null instead of the enum's zero value.
    /// </summary>
    private static GameState? Front() => greetings.Where(Ui.IsOpenPanel).Select(state => (GameState?)state).SingleOrDefault();

    private GameState? Visit()
    {
        // The tab has to be closed first, or opening it would not count as another visit.
        Ui.HideAllBut(GameState.MyWorld);
        Settle();
        Open(OverallActivityType.Fortune);
        return Front();
    }

    private void Arrange(string reason)
    {
        // An unknown reason is passed over silently, so a misspelt word in a row would test an
        // untouched player.
        switch (reason)
        {
            case "member": VipDataManager.Instance.BuyMonthCardSuccess(); break;
            case "pack declined": Tower.RecordShowVipPackagePanel(); break;
            case "pieces": Own(Petra.GetPieceGoodsType(CharacterForm.First), Petra.NeedMaxPieceCount); break;
            case "fragments": Tower.AddStorage((int)FragmentType.Fortune_Cmn2_Stamp, 3); break;
            case "no ticket":
                // 1 - 12 is -11, so the clock goes to eleven days before the end, within the
                // pack's last days. Tickets are counted after the jump, so that those present by
                // then are spent.
                SkipTo(Tower.EndDate.AddDays(1 - DaysOfTheTicketPack));
                Tower.CostFreeTicket(Tower.GetFreeTickets());
                break;
            case "all won":
                // The models are unlocked directly and not by trade, which leaves fragments in the
                // storage for the row that needs them.
                foreach (var model in Tower.ModelHandler.Models) Player.SetUnlockState(model.Level, true);
                Petra.AvatarUnlockList.AddRange([CharacterForm.First, CharacterForm.Second]);
                Petra.UnlockHeterochromiaHead();
                break;
        }
    }
}
