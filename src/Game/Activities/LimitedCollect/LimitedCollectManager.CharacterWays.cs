using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>The characters that it gives.</summary>
public sealed partial class LimitedCollectManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharactorGetManner manner) => manner == CharactorGetManner.LimitedCollect;

    WayStatus? ICharacterGiver.StatusOf(CharactorGetManner manner, CharactorData data) =>
        new(IsEnd(), this.IsActivedAndContainCharId(data.Id));

    bool ICharacterGiver.GivesSecondForm(CharactorData data) => this.IsActivedAndContainCharId(data.Id);
}
