using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>The level screen of a player who came by an ad campaign.</summary>
public sealed class LevelAdTests() : LevelScreenTest(_ =>
{
    KitSettings.Channel = "cnArm";
    KitSettings.InstallCampaign = "Summer_ADS_01";
})
{
    [Fact]
    public void TheTrayStandsAboveTheBannerWhichLeavesWithTheLevel()
    {
        _ = new AdsDebugOptions { Kit = AdsDebugOptions.Implementation.Overseas };
        OpenAsExperiencedPlayer();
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
        Assert.False(Panel.Ads.TipIcon.IsPlaying);
    }

    private void OpenAsExperiencedPlayer()
    {
        new GuideDebugOptions().FinishGuides();
        KnowStitching();
        Player.SetLevelCompleteCount(20);
        Open(PuzzleName.RamenShop);
    }
}
