/*
 * Logs a player in again during a level and checks whether the level goes on.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Player;

/// <summary>A player who has to log in again while the game goes on.</summary>
public sealed class RepeatedLoginTests
{
    [Theory]
    [InlineData(PlayerStage.New, true)]
    [InlineData(PlayerStage.FirstCity, false)]
    public void ANewLoginLeadsHomeExceptFromTheVeryFirstLevel(PlayerStage stage, bool staysInLevel)
    {
        using var game = new TestGame(stage);
        // A new player is taken into the first level by the game itself, so the test starts none.
        // Anyone else begins at home and has to be sent into Windmill, here as a replay.
        if (stage != PlayerStage.New)
        {
            AssetProvider.Instance.UseSimulatedPath = true;
            new LevelHand(game.App).Start(PuzzleName.Windmill, new() { IsReplay = true });
        }

        game.App.RunUntil(() => PuzzleManager.Instance.IsEnterBattle);
        KeepAccountSDKDataManagerNew.Instance!.KeepAccountInit();
        // Gives the login time to take effect, as a level that is about to close would still count
        // as entered right after the call.
        game.Settle(4);
        Assert.Equal(staysInLevel, PuzzleManager.Instance.IsEnterBattle);
    }
}
