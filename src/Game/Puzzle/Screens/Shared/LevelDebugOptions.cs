using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Puzzle;

/// <summary>Starts and finishes any level from the debug console, locked or not.</summary>
public sealed class LevelDebugOptions : IDebugOptions
{
    public int LevelId { get; set; } = (int)PuzzleName.Windmill;

    public void StartLevel()
    {
        AssetProvider.Instance.UseSimulatedPath = true;
        PuzzleManager.Instance.StartPuzzle((PuzzleName)LevelId, new() { IsReplay = true });
    }

    /// <summary>Finishes the running level at once; a big one's locked pieces are placed too.</summary>
    public void FinishLevel()
    {
        BattlePanel.Current.OrNone()?.OnHandleAutoPuzzle();
        if (UIManager.Instance.GetObjByGameState(GameState.kitBattlePanel)?.Get<kitBattlePanel>() is not { } board) return;
        foreach (var piece in board.Tray.Pieces.Where(piece => !piece.IsPlaced).ToList()) board.PlaceAtOnce(piece);
    }

    /// <summary>Starts the first level of the cities that is not finished.</summary>
    public void StartNextLevel()
    {
        var player = PlayerDataManager.Instance;
        var levels = player.CityOrder.SelectMany(city => player.GetCityLevelList(city) ?? []);
        LevelId = levels.FirstOrDefault(level => !player.GetFinishStatus((PuzzleName)level), LevelId);
        StartLevel();
    }
}
