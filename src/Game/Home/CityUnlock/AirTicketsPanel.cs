using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>A ticket that shows for a moment while the city list moves to the next city.</summary>
public sealed class AirTicketsPanel : Component
{
    public float WaiteToClose = 1;

    protected override void OnStart()
    {
        PlayerDataManager.Instance.NextCityOpened.Raise();
        CallLater(Close, WaiteToClose);
    }

    private void Close() => UIManager.Instance.HideUI(GameState.AirTicketsPanel);
}
