namespace Brenvale.Game.Pets;

/// <summary>What several screens of the pass say.</summary>
internal static class PassTexts
{
    /// <summary>When the season ends, as in "until Sunday".</summary>
    public static string Dates => PetHomeBattleManager.Instance.GetActivityDateStr();
}
