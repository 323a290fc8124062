using Brenvale.Game.Characters;

namespace Brenvale.Game.Tower;

/// <summary>The characters that it gives.</summary>
public sealed partial class TowerDataManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharactorGetManner manner) => manner == CharactorGetManner.Tower;

    WayStatus? ICharacterGiver.StatusOf(CharactorGetManner manner, CharactorData data) =>
        null;

    bool ICharacterGiver.IsAvailable(CharactorGetManner manner, CharactorData data, WayOrigin origin) =>
        origin == WayOrigin.KitDialog && IsActived();
}
