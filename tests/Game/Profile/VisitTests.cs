/*
 * Plays whole visits to the server's residents, from the tap on a player through the download of
 * the world to the way back. Visit does the common part: it asks for a player by id, waits for the
 * OtherPlayerWorldPanel and checks the name. While a world is being fetched, IsNotEnterLevel on
 * the AssetProvider is true, and the tests use that moment to raise finished or failed downloads.
 * OtherPlayerDataManager holds the visited player and the report type throughout.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Profile;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Profile;

/// <summary>Visits to the worlds of other players.</summary>
public sealed class VisitTests() : ProfileTest(PlayerStage.Rich)
{
    private static OtherPlayerDataManager Viewed => OtherPlayerDataManager.Instance;

    [Fact]
    public void AResidentIsVisitedReportedAndLeft()
    {
        // This stored view lies 1000 away, so the camera check below fails if the visit takes it
        // over instead of a view that suits the visited world.
        PlayerWorldManager.Instance.SaveTargetWorldTransform(new SceneObject("View") { LocalPosition = new(0, 0, 1000) });
        Visit("Wanjiru");
        Assert.Equal(PuzzleName.DutchCottage, SceneKind.Level);
        Assert.InRange(Camera.Main!.Owner.Position.Length(), 1, 500);
        Assert.NotEqual("Wanjiru", Me.GetPlayerName());
        Click("ReportBtn", "YesBtnObj");
        // The report type returns to None once the report is through, and from then on the button
        // can no longer be touched.
        Game.App.RunUntil(() => Viewed.GetReportType() == ReportType.None);
        Assert.False(Game.Hand.Sight.CanTouch("ReportBtn"));
        Click("TopInfo/BackBtn");
        Game.App.RunUntil(() => UIManager.Instance.GetObjByGameState(GameState.MyWorld)?.IsActive == true);
    }

    [Fact]
    public void APlayerCanReportAgainAfterTenMinutes()
    {
        Visit("Wanjiru");
        Assert.Equal(Texts.Get(TextId.ReportQuestion), Report());
        // The first call has just sent a report, so a little of the ten minutes is gone and nine
        // full minutes are told.
        Assert.Contains(" 9 min ", Report(), StringComparison.Ordinal);
        TimeManager.Skip(TimeSpan.FromMinutes(10));
        Assert.Equal(Texts.Get(TextId.ReportQuestion), Report());

        string Report()
        {
            PlayerReports.Ask(Viewed.GetOtherPlayerDataMsgData()!.userId, ReportType.ArenaRank);
            Game.App.Run(0.5f);
            // The text is read before the click, since the click answers the dialog.
            var question = Question;
            Click("YesBtnObj");
            return question;
        }
    }

    [Fact]
    public void AVisitGoesOnWhenAnotherDownloadFails()
    {
        // Playing the first level fetches the next ones ahead, and she shows one of those.
        AssetProvider.Instance.SetLevelNoDownload(BundleNames.Scene(PuzzleName.DutchCottage));
        Visit("Wanjiru", isFailing: true);
        Assert.Equal((StateName.OtherPlayerInfoLevelState, PuzzleName.DutchCottage), (SceneKind.State, SceneKind.Level));
    }

    [Fact]
    public void TryingAgainVisitsThePlayerWhoWasTapped()
    {
        var server = Game.App.Get<LocalServer>();
        // Player 2 is the one already viewed when the request for player 4 fails. Trying again has
        // to fetch 4, so the name expected at the end is Wanjiru.
        Viewed.Adopt(new() { userId = "2" });
        server.Stop();
        Viewed.ShowOtherPlayerInfo("4");
        WaitFor(GameState.CommonDialog);
        server.Start();
        Click("YesBtnObj");
        WaitFor(GameState.OtherPlayerWorldPanel);
        Assert.Equal("Wanjiru", Viewed.GetPlayerName());
    }

    [Fact]
    public void AVisitEndsWhenItsDownloadFails()
    {
        // Marking the scene as not downloaded forces the visit to wait for it, which gives the
        // events below something to act on.
        AssetProvider.Instance.SetLevelNoDownload(BundleNames.Scene(PuzzleName.DutchCottage));
        Viewed.ShowOtherPlayerInfo("4");
        Game.App.RunUntil(() => AssetProvider.Instance.IsNotEnterLevel);
        AssetProvider.DownloadFinished.Raise(PuzzleName.Windmill); // Another model.
        Assert.Equal((true, StateName.SelectLevelState), (AssetProvider.Instance.IsNotEnterLevel, SceneKind.State));
        // Only an event for the awaited world ends the wait: Windmill finishing left the flag
        // true, DutchCottage failing clears it.
        AssetProvider.DownloadFailed.Raise(PuzzleName.DutchCottage);
        Assert.False(AssetProvider.Instance.IsNotEnterLevel);
    }

    [Fact]
    public void AResidentShowsMedalsAndTheCharacterOfHerWorld()
    {
        Visit("Marguerite");
        Assert.Contains(Viewed.GetOtherPlayerDataMsgData()!.achievementId, badge => badge.StartsWith("1_", StringComparison.Ordinal));
        var badges = UIManager.Instance.GetObjByGameState(GameState.OtherPlayerWorldPanel)!.GetAllBelow<AchieveImageItem>();
        // The panel may hold more badge places than there are medals, so only those with a sprite
        // are counted.
        Assert.Equal(Viewed.GetOtherPlayerDataMsgData()!.achievementId.Count, badges.Count(badge => badge.Get<Image>()!.Sprite != null));
        Assert.True(Viewed.IsVip());
        Assert.True(Viewed.IsShowOtherPlayerCharacterModule());
    }

    [Fact]
    public void AClosedResidentShowsNoPages()
    {
        Visit("Tobias");
        var card = Panel<OtherPlayerWorldPanel>(GameState.OtherPlayerWorldPanel);
        // A closed player's card takes the place of the lower area, but name and progress are
        // still told in the summary.
        Assert.Equal((true, false), (card.ClosedCard.IsActive, card.BottomArea.Owner.IsActive));
        var summary = card.Owner.GetBelow<OtherPlayerAccountItem>()!;
        Assert.Equal(Texts.Labelled(TextId.ProfileName, "Tobias"), summary.NameText.Text);
        Assert.EndsWith($" {Viewed.HadFinishedLevelCount()}/{Me.MathfProgressData().AllCount}", summary.ProgressText.Text);
        Click("TopInfo/BackBtn");
        // Visit set the type to ArenaRank, so None here shows that going back clears it.
        Assert.Equal(ReportType.None, Viewed.GetReportType());
    }

    /// <param name="isFailing">Another level's download fails while that of the visited world is under way.</param>
    private void Visit(string name, bool isFailing = false)
    {
        // The residents follow the only player, in the order of the server's rules.
        string[] first = ["Marguerite", "Tobias", "Wanjiru"];
        // The type is set before the visit, as the report button and the check after leaving
        // depend on it.
        Viewed.SetReportType(ReportType.ArenaRank);
        // Ids start at 1 with the only player, so the list's index is moved by 2: Marguerite is 2,
        // Tobias 3 and Wanjiru 4. A name missing from the list would give 1, the player's own id.
        Viewed.ShowOtherPlayerInfo($"{Array.IndexOf(first, name) + 2}");
        if (isFailing)
        {
            // The failure has to strike while the visit is still waiting, so it is raised only
            // once the flag is set.
            Game.App.RunUntil(() => AssetProvider.Instance.IsNotEnterLevel);
            AssetProvider.DownloadFailed.Raise(PuzzleName.Windmill);
        }

        WaitFor(GameState.OtherPlayerWorldPanel);
        Assert.Equal(name, Viewed.GetPlayerName());
    }
}
