using Brenvale.Game.Assets;

namespace Brenvale.Game.Puzzle;

/// <summary>A level screen can only be opened by starting a level.</summary>
public sealed class LevelScreenPlayerSetup : IPlayerSetup
{
    public bool TryOpen(GameState state)
    {
        if (state is not (GameState.BattleUI or GameState.kitBattlePanel)) return false;
        AssetProvider.Instance.UseSimulatedPath = true;
        var level = state == GameState.BattleUI ? PuzzleName.KyotoGoldenPavilion : PuzzleName.Showa;
        PuzzleManager.Instance.StartPuzzle(level, new() { IsReplay = true });
        return true;
    }
}
