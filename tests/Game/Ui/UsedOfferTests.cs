/*
 * Plays scripts in a whole game to check that an offer is gone once it is used, both at once and
 * after a restart. Each Offer holds a script that opens its page, the name of the mark to count
 * there and a script that uses it, with Setup for what must come first. The test counts the marks
 * after a restart, plays Use, and expects one mark less on the open page and again after another
 * restart, which shows that the use was saved.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>What can be used or claimed once. A new one is a line here.</summary>
public sealed class UsedOfferTests
{
    private const string Album = "option OpenLostPieces; wait 2";
    private const string LeaveJigsaw = "wait 2; click JigsawPuzzlePanel/CloseBtn; wait 2";

    private const string SecondAlbumPage =
        $"option SolveAlbumPage; {Album}; click Gift; wait 1; click LostPiecesGiftPanel/CloseBtn; click ActivityChallengeBtn; wait 2";

    private static readonly Dictionary<string, Offer> offers = new()
    {
        ["jigsaw's video"] = new(Album, "AdImg", $"click ActivityPuzzle2; click WatchAdBtn; wait 7; click CloseBtn; {LeaveJigsaw}")
        {
            Setup = $"{SecondAlbumPage}; click ActivityPuzzle1; {LeaveJigsaw}",
        },
        ["album's gift"] = new(Album, "Ready", "click Gift; wait 2") { Setup = "option SolveAlbumPage" },
        ["city's pin"] = new("open AchievementPanel; wait 1", "imgGift", "click imgGift; wait 2; click getBtn; wait 3"),
        ["daily task"] = new("click DailyTaskEnter; wait 1", "receiveBtn", "click Task101/receiveBtn; wait 2"),
        ["welcome gift"] = new("open SignDialog; wait 1", "RewardBtn", "click RewardBtn; wait 1"),
        ["story's coins"] = new(
            "open CharacterDetailsPanel; wait 3; click ArchivesBtn", "package", "click package; click YesBtnObj; wait 1"),
        ["free brush"] = new(
            "option OpenGraffitiRoom; wait 2; option OpenGraffitiRoom; wait 2", "FreeDrawAPenBtn", "click FreeDrawAPenBtn; wait 4")
        {
            Setup = "option DaysAhead 2",
        },
    };

    /// <summary>
    /// Only the names go to xUnit. Offer is a private type and can't be a parameter of the public
    /// test method, so the test looks it up by its name.
    /// </summary>
    public static TheoryData<string> Offers => [.. offers.Keys];

    [Theory]
    [MemberData(nameof(Offers))]
    public void OnceUsedItIsNotOfferedAgain(string name)
    {
        var offer = offers[name];
        using var game = new TestGame(PlayerStage.Rich);
        if (offer.Setup != "") game.Play($"{GameScripts.Greetings}; {offer.Setup}");
        // Counting restarts the game and opens the page, so this also brings the game to the place
        // where Use begins.
        var before = CountAfterStart();
        game.Play(offer.Use);
        // A tuple is worked out from left to right: the open page is counted before the restart
        // replaces it. If the mark was missing from the start, before is 0 and the expected -1
        // can't be met.
        Assert.Equal((before - 1, before - 1), (Count(), CountAfterStart()));

        int CountAfterStart()
        {
            game.Restart();
            game.Play($"{GameScripts.Greetings}; {offer.Page}");
            return Count();
        }

        // A mark without a Control counts as long as it is active; one with a Control must also be
        // usable. A button that stays in sight but is disabled is therefore no longer an offer.
        int Count() => game.App.World.FindComponents<UiRect>().Count(
            part => part.Owner is { IsActive: true } mark && mark.Name == offer.Mark && mark.Get<Control>() is not { IsUsable: false });
    }

    /// <param name="Mark">The buttons or signs on the page, one for each that is left.</param>
    private sealed record Offer(string Page, string Mark, string Use)
    {
        public string Setup { get; init; } = "";
    }
}
