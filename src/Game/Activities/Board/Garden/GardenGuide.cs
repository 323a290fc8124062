using Brenvale.Game.Framework;
using Brenvale.Game.Player;

namespace Brenvale.Game.Activities.Board;

/// <summary>The garden's two forced guides: the first run, and the first level-up.</summary>
internal static class GardenGuide
{
    /// <summary>The last step that is done. It belongs to the account, like the garden.</summary>
    public static readonly StoredInt LastStep = new("CivilizationTreeUpLevelGuideStepKey", KeyStore.Account);
}
