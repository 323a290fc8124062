/*
 * Checks the advertising around a level: the banner under the tray, the nudging tip button and the
 * full-screen ads after groups and models. The constructor begins a campaign, and
 * OpenAsExperiencedPlayer finishes the guides and sets 20 completed levels before it opens the
 * level. Rules, user type and tips are set before that call, so they already hold when the screen
 * starts.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Ads;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>The level screen of a player who came by an ad campaign.</summary>
public sealed class LevelAdTests() : LevelScreenTest(_ => AdCampaign.Begin())
{
    [Fact]
    public void TheTrayStandsAboveTheBannerWhichLeavesWithTheLevel()
    {
        _ = new AdsDebugOptions { Kit = AdsDebugOptions.Implementation.Overseas };
        OpenAsExperiencedPlayer();
        // The banner's upper edge may touch the tray's lower edge but not pass it.
        Assert.True(Hand.Sight.Find("Banner").Rect!.ScreenArea.Max.Y <= Tray.Well.ScreenArea.Min.Y);
        Level.PlaceNext();

        Leave();
        Assert.Null(App.World.FindComponent<HouseBanner>());
    }

    [Fact]
    public void TheTipButtonNudgesAnIdlePlayerUntilAPieceIsPlaced()
    {
        OpenAsExperiencedPlayer();
        Assert.False(Panel.Ads.TipIcon.IsPlaying);
        Level.Wait(21);
        Assert.True(Panel.Ads.TipIcon.IsPlaying);

        Level.PlaceNext();
        // Placing a piece must also set the icon upright again, since the animation could stop
        // while it is tilted.
        Assert.Equal((false, Vector3.Zero), (Panel.Ads.TipIcon.IsPlaying, Panel.Ads.TipIcon.Owner.LocalAngles));
    }

    /// <param name="conditions">
    /// 1 is the least number of finished models, 2 the seconds of rest, else 30, and 8 the greatest number of tips, else none.
    /// </param>
    /// <param name="values">One for each condition.</param>
    [Theory]
    [InlineData("1_2_8", "20_10_3", 3, 12, true)]
    [InlineData("1_2_8", "20_10_3", 4, 40, false)]
    [InlineData("1_2_8", "20_10_3", 3, 8, false)]
    [InlineData("1_2_8", "21_10_3", 3, 12, false)]
    [InlineData("1_2_8", "20", 0, 31, true)]
    [InlineData("1", "20", 0, 29, false)]
    [InlineData("1", "20", 1, 31, false)]
    public void OnlyAPlayerWithFewTipsWhoStaysIdleIsNudged(string conditions, string values, int tips, float seconds, bool isNudged)
    {
        // Conditions and values pair up by position: "1_2_8" with "20_10_3" asks for 20 models, 10
        // seconds and at most 3 tips. The player has exactly 20 models, so 21 fails. With the
        // single value "20" the rest falls back to 30 seconds, so 31 are enough.
        var rule = new IaaConfigConfig { id = (int)IaaConfigType.UseTip, isOpen = 1, conditionType = conditions, conditionVal = values };
        AdUserManager.Instance.UpdateDataFromServer([rule]);
        Own(GoodsType.Tip, tips);
        OpenAsExperiencedPlayer();
        Level.Wait(seconds);
        Assert.Equal(isNudged, Panel.Ads.TipIcon.IsPlaying);
    }

    [Theory]
    [InlineData(AdUserType.IAA, PuzzleName.JejuWaterfall, "SwitchLabel PuzzleEnd")]
    [InlineData(AdUserType.Normal, PuzzleName.JejuWaterfall, "")]
    [InlineData(AdUserType.Normal, PuzzleName.RamenShop, "PuzzleEnd")]
    [InlineData(AdUserType.IAA, PuzzleName.RamenShop, "PuzzleEnd", false)]
    [InlineData(AdUserType.IAA, PuzzleName.JejuWaterfall, "", false)]
    public void AnAdFollowsAFreeModelAndForPlayersOfAdCampaignsEachGroupAndModel(
        AdUserType type, PuzzleName level, string expected, bool hasRules = true)
    {
        List<InterstitialScene> shown = [];
        // Collects each scene when its ad closes, so the runs of 8 seconds below must last until
        // the ad is over.
        AdsMgr.Instance.InterstitialClosed.Add(shown.Add);
        var rules = new[] { IaaConfigType.CompletePuzzle, IaaConfigType.SwitchLabel }
            .Select(rule => new IaaConfigConfig { id = (int)rule, isOpen = hasRules ? 1 : 0, conditionType = "1", conditionVal = "1" });
        AdUserManager.Instance.UpdateDataFromServer([.. rules]);
        AdUserManager.Instance.SetAdUserType(type);
        OpenAsExperiencedPlayer(level);

        // Only a model with several groups can show the ad for switching: the first group is
        // emptied and the second one's label clicked.
        if (Tray.Groups.Count > 1)
        {
            while (Tray.Current!.Left > 0) Level.PlaceNext();
            Hand.Click(Tray.Groups[1].ComponentLabelBtn.Owner);
            App.Run(8);
        }

        Level.FinishLevel();
        WaitFor(GameState.puzzleResultPanel);
        Level.Wait(1);
        Hand.Click("ClaimBtn");
        // The ad after a model belongs to the way out, so the level must be left before the last
        // wait begins.
        App.RunUntil(() => !Play.IsEnterBattle);
        App.Run(8);
        Assert.Equal(expected, string.Join(' ', shown));
    }

    [Fact]
    public void NoAdFollowsAPreview()
    {
        List<InterstitialScene> shown = [];
        AdsMgr.Instance.InterstitialClosed.Add(shown.Add);
        AdUserManager.Instance.SetAdUserType(AdUserType.Normal);
        OpenAsExperiencedPlayer();
        // The model is opened and left first, so that the preview starts for a player who is past
        // the guides.
        Leave();
        Play.StartPuzzle(PuzzleName.RamenShop, new() { IsPreview = true });
        WaitFor(GameState.puzzleResultPanel);
        Level.Wait(1);
        Hand.Click("ClosePreviewBtn");
        App.RunUntil(() => !Play.IsEnterBattle);
        App.Run(8);
        Assert.Empty(shown);
    }

    private void OpenAsExperiencedPlayer(PuzzleName level = PuzzleName.RamenShop)
    {
        new GuideDebugOptions().FinishGuides();
        KnowStitching();
        // The rules above compare with this number, so changing it shifts which cases are nudged.
        Player.SetLevelCompleteCount(20);
        Open(level);
    }
}
