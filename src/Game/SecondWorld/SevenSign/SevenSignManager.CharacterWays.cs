using Brenvale.Game.Characters;

namespace Brenvale.Game.SecondWorld;

/// <summary>The characters that it gives.</summary>
public sealed partial class SevenSignManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharactorGetManner manner) => manner == CharactorGetManner.SevenSign;

    WayStatus? ICharacterGiver.StatusOf(CharactorGetManner manner, CharactorData data) =>
        WayStatus.While(IsActived());
}
