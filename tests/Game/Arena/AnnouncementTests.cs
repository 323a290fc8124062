using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Arena;

/// <summary>How players learn of the arena.</summary>
public sealed class AnnouncementTests : ArenaTest
{
    [Fact]
    public void AnUnlockedCityAnnouncesTheArenaOnce()
    {
        Game.Open(GameState.MainUI);
        CelebrateCity();
        Assert.True(Panels.IsOpenPanel(GameState.ArenaOpenPanel));

        Hand.Click("SureBtn");
        Assert.Equal((true, false), (Panels.IsOpenPanel(GameState.ExplorePanel), Panels.IsOpenPanel(GameState.MainUI)));

        Game.Restart();
        Game.Open(GameState.MainUI);
        CelebrateCity();
        Assert.False(Panels.IsOpenPanel(GameState.ArenaOpenPanel));
    }

    private void CelebrateCity()
    {
        NotificationMgr.Instance.PostNotification(null, nameof(mainPanel.MoveToSelectItem));
        Game.App.Run(3);
    }
}
