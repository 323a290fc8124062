/*
 * Answers for characters obtained through the collection. The way's status and the second form
 * rest on one test: the activity runs and its table row lists the character's id.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>The characters that it gives.</summary>
public sealed partial class LimitedCollectManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharacterGetManner manner) => manner == CharacterGetManner.LimitedCollect;

    WayStatus? ICharacterGiver.StatusOf(CharacterGetManner manner, CharacterData data) =>
        new(IsEnd(), this.IsActivatedAndContainCharId(data.Id));

    bool ICharacterGiver.GivesSecondForm(CharacterData data) => this.IsActivatedAndContainCharId(data.Id);
}
