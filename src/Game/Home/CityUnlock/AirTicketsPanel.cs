using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>A ticket that shows for a moment while the city list moves to the next city.</summary>
public sealed class AirTicketsPanel : Component
{
    public float WaitToClose = 1;

    protected override void OnStart()
    {
        PlayerDataManager.Instance.NextCityOpened.Raise();
        CallLater(Close, WaitToClose);
    }

    private void Close() => UIManager.Instance.HideUI(GameState.AirTicketsPanel);
}
