/*
 * Sets something moving on an event's page and checks, step by step, that another button there
 * takes no taps meanwhile. The table holds what differs between pages, and its keys become the
 * test cases. Each case plays its script in a game of its own, presses the listed buttons in turn
 * and then advances the clock in small steps.
 */
using Brenvale.Engine;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Activities;

/// <summary>While something moves on an event's page, its other buttons take no taps. A new page is a line here.</summary>
public sealed class BusyPageTests
{
    private const float Step = 0.1f;
    private const float Pause = 0.5f;

    private static readonly Dictionary<string, BusyPage> pages = new()
    {
        ["adventure board"] = new("option OpenAdventure; wait 2; option GetManyDice; wait 1", "ChallengeBtn", "RedDiceObj", 2.6f),
        ["red dice"] = new(
            "option OpenAdventure; wait 2; option GetManyDice; wait 1", "RedDiceObj Face ConfirmBtn", "ChallengeBtn", 2.8f),
        ["graffiti room"] = new(
            "option DaysAhead 2; wait 2; option GetManyBrushes; option OpenGraffitiRoom; wait 2; option OpenGraffitiRoom; wait 2",
            "FreeDrawAPenBtn", "DrawMorePensBtn", 1.2f),
        ["character lottery"] = new("option OpenLottery; wait 2; click SelectCharBtn; wait 1", "ShuffleBtnObj", "Close", 2),
        ["photo album"] = new(
            "option SolveAlbumPage; option OpenLostPieces; wait 2; click Gift; wait 1; click LostPiecesGiftPanel/CloseBtn; wait 1",
            "ActivityChallengeBtn", "DetailsBtn", 0.4f),
        ["puzzle models"] = new("option DaysAhead 12; wait 2; option OpenPuzzleModels; wait 2", "Start", "ExchangeBtn", 0.4f),
        ["wish trees"] = new(
            $"option DaysAhead 16; {GameScripts.Greetings}; {GameScripts.Greetings}; click WishTreeEnter; wait 1",
            "PrizeButton", "WishTreeActivityPanel/CloseButton", 0.4f),
    };

    /// <summary>
    /// Only the names are handed over, since a public test method cannot take the private record as
    /// a parameter.
    /// </summary>
    public static TheoryData<string> Pages => [.. pages.Keys];

    [Theory]
    [MemberData(nameof(Pages))]
    public void NothingElseCanBePressed(string name)
    {
        var page = pages[name];
        using var game = new TestGame(PlayerStage.Rich);
        game.Play($"{GameScripts.Greetings}; {page.Script}");
        // A button that was out of reach from the start would pass the loop below and prove
        // nothing.
        Assert.True(game.Hand.Sight.CanTouch(page.Other));
        foreach (var button in page.Buttons.Split(' '))
        {
            game.App.Run(Pause);
            game.Hand.Click(button);
        }

        // No pause follows the last click, so the time counts from the beginning of the movement.
        // The end itself is left out: 0.4 s gives checks at about 0.1, 0.2 and 0.3 s.
        for (var time = Step; time < page.Seconds; time += Step)
        {
            game.App.Run(Step);
            Assert.False(game.Hand.Sight.CanTouch(page.Other), $"{page.Other} takes taps after {time:0.0} s.");
        }
    }

    /// <param name="Buttons">The last of them begins the movement.</param>
    /// <param name="Other">A button that would disturb it.</param>
    /// <param name="Seconds">As long as it lasts at the least.</param>
    private sealed record BusyPage(string Script, string Buttons, string Other, float Seconds);
}
