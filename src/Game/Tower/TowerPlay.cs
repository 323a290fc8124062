using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Tower;

/// <summary>A floor of the tower or of an attribute tower. Only the tower itself has the auto-finish prop.</summary>
public sealed class TowerPlay : ScoredPlay
{
    public static TowerPlay Instance { get; } = new();

    public override bool SetsBuffs => true;

    public bool IsAttributeTower => TowerDataManager.Instance.GetIsAttributeTower();

    public override ResultScreen Result => new(GameState.TowerResultPanel);

    public override int LeaveQuestion => TextId.LeaveTowerLevel;

    public override int ReportCode => IsAttributeTower ? 8 : 7;

    public override GameState AutoFinishQuestion => IsAttributeTower ? GameState.NONE : GameState.TowerUsePropDialog;
}
