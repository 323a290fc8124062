/*
 * Tests the panel that asks for a rating in stars: the first tap decides, the panel then closes by
 * itself, and the close button works without a tap.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class RatingTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(2, 0.4f)]
    [InlineData(3, 1)]
    public void TheFirstTapCountsAndClosesThePanelSoon(int star, float seconds)
    {
        stage.Panels.ShowUI(GameState.RatingStarPanel, UIGroup.SECOND);
        stage.App.Run(0.5f);
        // The mark is set by showing the panel, before there is an answer.
        Assert.True(UserDataManager.Instance.GetBoolean("HadShownAppReview"));
        stage.Hand.Click($"StarBg_{star}");
        // This second tap must change nothing, neither the stars that are lit nor the time of
        // closing.
        stage.Hand.Click("StarBg_4");
        // For two stars the panel is still open after 0.2 seconds and gone after 0.4; for three,
        // 0.8 and 1.
        stage.App.Run(seconds - 0.2f);
        Assert.True(stage.Hand.Sight.CanTouch($"Star_{star}"));
        Assert.False(stage.Hand.Sight.CanTouch($"Star_{star + 1}"));
        stage.App.Run(0.2f);
        Assert.False(stage.Panels.IsOpenPanel(GameState.RatingStarPanel));
    }

    [Fact]
    public void APlayerMayCloseItWithoutAnAnswer()
    {
        stage.Panels.ShowUI(GameState.RatingStarPanel, UIGroup.SECOND);
        stage.App.Run(0.5f);
        stage.Hand.Click("CloseBtn");
        Assert.False(stage.Panels.IsOpenPanel(GameState.RatingStarPanel));
    }
}
