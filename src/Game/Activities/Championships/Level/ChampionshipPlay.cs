/*
 * Describes a championship level to the scored play that it extends: its buffs, its result screen
 * and its report code.
 */
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Activities.Championships;

/// <summary>A level of the championships.</summary>
public sealed class ChampionshipPlay : ScoredPlay
{
    public static ChampionshipPlay Instance { get; } = new();

    public override bool SetsBuffs => true;

    public override ResultScreen Result => new(GameState.ChampionshipsResultPanel);

    public override int ReportCode => 9;
}
