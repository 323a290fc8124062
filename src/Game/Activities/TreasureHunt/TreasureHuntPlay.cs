using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>A level of the treasure hunt, whose scores add up.</summary>
public sealed class TreasureHuntPlay : ScoredPlay
{
    public static TreasureHuntPlay Instance { get; } = new();

    public override ResultScreen Result => new(GameState.TreasureHuntResultPanel);

    public override int LeaveQuestion => TextId.LeaveTreasureHuntLevel;

    public override int ReportCode => 6;
}
