using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>The characters that it gives.</summary>
public sealed partial class CharacterLotteryManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharactorGetManner manner) => manner == CharactorGetManner.CharacterLottery;

    WayStatus? ICharacterGiver.StatusOf(CharactorGetManner manner, CharactorData data) =>
        new(IsEnd(data.characterEnum), IsActived(data.characterEnum));

    bool ICharacterGiver.GivesSecondForm(CharactorData data) => IsActived(data.characterEnum);

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.CharacterLottery ? (IsActived(character), IsEnd(character)) : null;
}
