namespace Brenvale.Server;

/// <summary>A character as it fights.</summary>
/// <param name="Score">Its main attribute with all bonuses.</param>
/// <param name="Road">The share of the score that its star road brings, in thousandths.</param>
internal sealed record ArenaFighter(int Id, bool HasSecondForm, int Score, int Level, int Stars, int Knowledge, int Road)
{
    public static ArenaFighter Of(Character character)
    {
        var info = new CharacterRecord(character).Short();
        return new(
            info.id, character.State.Forms.Contains(1), info.mainUp, info.level, info.starLevel, info.curView,
            info.curAstrology * character.Rules.RoadGainPermille);
    }
}
