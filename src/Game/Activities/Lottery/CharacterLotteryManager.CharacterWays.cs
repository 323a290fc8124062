/*
 * Answers questions about how characters are obtained by passing them to the manager's checks,
 * which need both the state of the activity and the character's place in the lottery.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>The characters that it gives.</summary>
public sealed partial class CharacterLotteryManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharacterGetManner manner) => manner == CharacterGetManner.CharacterLottery;

    /// <summary>
    /// Answers for the lottery whatever manner is passed; IsBehind tells the manners apart.
    /// </summary>
    WayStatus? ICharacterGiver.StatusOf(CharacterGetManner manner, CharacterData data) =>
        new(IsEnd(data.CharacterEnum), IsActivated(data.CharacterEnum));

    bool ICharacterGiver.GivesSecondForm(CharacterData data) => IsActivated(data.CharacterEnum);

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.CharacterLottery ? (IsActivated(character), IsEnd(character)) : null;
}
