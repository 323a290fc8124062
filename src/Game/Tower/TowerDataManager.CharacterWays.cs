/*
 * Answers for characters obtained in the Tower manner: it reports no status for them, and offers
 * them just from the kit dialog while a round is activated.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Tower;

/// <summary>The characters that it gives.</summary>
public sealed partial class TowerDataManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharacterGetManner manner) => manner == CharacterGetManner.Tower;

    WayStatus? ICharacterGiver.StatusOf(CharacterGetManner manner, CharacterData data) =>
        null;

    bool ICharacterGiver.IsAvailable(CharacterGetManner manner, CharacterData data, WayOrigin origin) =>
        origin == WayOrigin.KitDialog && IsActivated();
}
