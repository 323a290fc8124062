/*
 * Plays an action that changes a page, reads the page's texts, leaves it, comes back and reads
 * them again. A text that differs the second time was outdated the first time. Both tests end in
 * CompareWithReturn, which takes the topmost page, so a script has to leave the changed page open,
 * with nothing but dialogs above it. Settle lets the game finish its work before the texts are
 * read.
 */
using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.Tests.KillPlay;

namespace Brenvale.Game.Tests.Ui;

/// <summary>After an action, a page shows what it shows when the player comes back to it.</summary>
public sealed partial class PageRefreshTests : IDisposable
{
    private const string InvitePet =
        "option OpenPetHome; until PetHomeOperatorUI; wait 3; click PetBtnObj; click YesBtnObj; click InviteBtn; wait 1";

    private const string BuyKit =
        "open TravelDiaryBuyGiftPanel; wait 1; click BuyBtn; click PaymentSheet/ConfirmBtn; wait 1; try YesBtnObj; wait 1";

    private const string TurnAlbumPage = "option SolveAlbumPage; option OpenLostPieces; wait 2; click Gift; wait 1; "
        + "click LostPiecesGiftPanel/CloseBtn; click ActivityChallengeBtn; wait 2";

    private readonly TestGame game = new(PlayerStage.Rich);

    private static UIManager Ui => UIManager.Instance;

    public void Dispose() => game.Dispose();

    /// <param name="scene">That of a gain or purchase.</param>
    [Theory]
    [InlineData("mail")]
    [InlineData("city pin")]
    [InlineData("weekly task")]
    [InlineData("fund")]
    [InlineData("garden skip")]
    [InlineData("arena ticket")]
    [InlineData("collection tokens")]
    [InlineData("diary task")]
    [InlineData("pass rewards")]
    [InlineData("daily festival gift")]
    [InlineData("hunt energy")]
    [InlineData("star card")]
    [InlineData("workshop model")]
    [InlineData("timed pick")]
    [InlineData("gacha")]
    [InlineData("wish trees")]
    [InlineData("token step")]
    [InlineData("album key")]
    [InlineData("arena shop")]
    [InlineData("board roll")]
    [InlineData("city gift")]
    [InlineData("combo model")]
    [InlineData("festival step")]
    [InlineData("flowers")]
    [InlineData("fortune model")]
    [InlineData("hunt shop")]
    [InlineData("medal")]
    [InlineData("pet")]
    [InlineData("puzzle model")]
    [InlineData("second world wheel")]
    [InlineData("station shop")]
    [InlineData("top-up gift")]
    public void WhatIsGainedOrSpentShowsAtOnce(string scene)
    {
        var (setup, script) = (KillScenes.Named(scene).Setup, KillScenes.Named(scene).Script);
        game.Play($"{GameScripts.Greetings}; {setup}; {GameScripts.Greetings}");
        if (setup != "")
        {
            // A scene with a setup is played in a restarted game, whose greetings have to be
            // closed once more. Without a setup the running game will do.
            game.Restart();
            game.Play(GameScripts.Greetings);
        }

        game.Play(script);
        CompareWithReturn();
    }

    [Theory]
    [InlineData(InvitePet)]
    [InlineData(BuyKit)]
    [InlineData(TurnAlbumPage)]
    public void WhatIsChangedShowsAtOnce(string script)
    {
        game.Play($"{GameScripts.Greetings}; {script}");
        CompareWithReturn();
    }

    private void CompareWithReturn()
    {
        Settle(3);
        // Closes dialogs, such as those with rewards, until a page is on top. Home counts as a
        // page, so the loop ends there at the latest when home lies below.
        while (!IsPage(Ui.OpenStates[^1]))
        {
            Ui.HideUI(Ui.OpenStates[^1]);
            Settle(1);
        }

        var page = Ui.OpenStates[^1];
        // At home there is no changed page left to compare, which means that the script closed it
        // or never opened it.
        Assert.NotEqual(GameState.MyWorld, page);
        // A count such as 6 of 5 is wrong even if it stays the same on return.
        Assert.DoesNotContain(CountTexts.Below(Ui.GetObjByGameState(page)!), count => count.Done > count.All);
        var left = Read(page);
        // The current screen is left by going to another one and back, a panel above it by closing
        // and showing it again. Either way the page gets the chance to build its texts anew.
        if (page == Ui.CurrentScreen)
        {
            Ui.GoTo(GameState.ExplorePanel);
            Settle(1);
            Ui.Back(GameState.ExplorePanel);
        }
        else
        {
            Ui.HideUI(page);
            Settle(1);
            Ui.ShowUI(page, UIGroup.SECOND);
        }

        Settle(3);
        var fresh = Read(page);
        // Only places found both times are compared, so a row that appears or vanishes is no
        // failure. NotEmpty below keeps the test from passing with nothing compared.
        var both = left.Keys.Intersect(fresh.Keys).ToList();
        Assert.NotEmpty(both);
        var outdated = both.FindAll(text => left[text] != fresh[text]);
        Assert.True(outdated.Count == 0, string.Join('\n', outdated.Select(text => $"{text}: \"{left[text]}\" becomes \"{fresh[text]}\"")));
    }

    /// <summary>False for dialogs, which can't be opened again without their data.</summary>
    private static bool IsPage(GameState state) => state == GameState.MyWorld
        || (state != GameState.CommonDialog && !$"{state}".Contains("Reward", StringComparison.Ordinal)
            && Ui.GetObjByGameState(state) is { } panel && (panel.Get<DataPanelBase>() is null || panel.Get<IReopens>() is not null));

    /// <summary>The texts of a page by their places, without the time that is left.</summary>
    private static Dictionary<string, string> Read(GameState page)
    {
        var panel = Ui.GetObjByGameState(page)!;
        // The place is the path below the panel and a number, as rows often share their names: two
        // texts at Row/Name become "Row/Name 0" and "Row/Name 1". Without the number ToDictionary
        // would throw on the second.
        return panel.GetAllBelow<Text>().GroupBy(text => Sight.PathOf(text.Owner)[Sight.PathOf(panel).Length..])
            .SelectMany(texts => texts.Select((text, index) => (Place: $"{texts.Key} {index}", Words: TimeLeft().Replace(text.Text, ""))))
            .ToDictionary(text => text.Place, text => text.Words);
    }

    private void Settle(float seconds)
    {
        game.App.RunUntilIdle();
        game.App.Run(seconds);
    }

    /// <summary>
    /// Takes out "2d", "5 h" and "12:30:05", which change between the two readings merely because
    /// time passes. "5 days" stays, since a letter follows the d.
    /// </summary>
    [GeneratedRegex(@"\d+ ?[dhms]\b|[\d:]+:\d+")]
    private static partial Regex TimeLeft();
}
