namespace Brenvale.Server;

/// <summary>A model and a character with what they score together.</summary>
/// <param name="Model">Null for a player without models.</param>
/// <param name="Fighter">Null for a player without characters.</param>
/// <param name="TagPercent">What the model's tags add.</param>
/// <param name="OtherTags">How many of the two lesser tags the model has.</param>
internal readonly record struct ArenaPair(
    ArenaModel? Model, ArenaFighter? Fighter, int ModelScore, int TimeScore, int FighterScore, int TagPercent, int OtherTags)
{
    public int Total => ModelScore + TimeScore + FighterScore;
}
