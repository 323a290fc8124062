using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Framework;

public sealed class StartUpTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void EverythingStartsWithoutAComplaintAndThePlayerLands()
    {
        Assert.Empty(game.Errors);
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.Loading));
        PlayerDataManager.Instance.OnPlayerDataLoadFinish!.Invoke();
        Assert.IsType<SelectLevelState>(GameApp.State.CurrentState);
        Assert.Null(GameApp.State.LastState);
        Assert.True(GameManager.Instance!.Inited);
        Assert.Empty(game.Errors);
    }
}
