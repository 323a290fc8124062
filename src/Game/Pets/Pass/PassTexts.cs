using Brenvale.Game.Framework;

namespace Brenvale.Game.Pets;

/// <summary>What several screens of the pass say.</summary>
internal static class PassTexts
{
    /// <summary>The first and the last day of the season. Days are those of UTC.</summary>
    public static string Dates
    {
        get
        {
            var pass = PetHomeBattleManager.Instance;
            return Texts.Labelled(TextId.EventTime, Texts.Days(pass.FirstDay, pass.LastDay));
        }
    }
}
