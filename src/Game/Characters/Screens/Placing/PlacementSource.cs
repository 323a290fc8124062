using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Characters;

/// <summary>The activity that gives the character of a level: its status, and the route to it.</summary>
internal sealed class PlacementSource(ActivityTypeCharacterEnum source, CharactorData character, Kit kit)
{
    private static DailyGachaManager Daily => DailyGachaManager.Instance;

    private static DailyTimeGachaManager Timed => DailyTimeGachaManager.Instance;

    private (bool IsRunning, bool IsEnded) State => CharacterSources.StateOf(source, character.characterEnum, kit);

    private CharactorGetManner Manner => source switch
    {
        ActivityTypeCharacterEnum.ClimbTowerActivity => CharactorGetManner.ClimbTowerActivity,
        ActivityTypeCharacterEnum.Fortune => CharactorGetManner.Fortune,
        ActivityTypeCharacterEnum.TravelDiary => CharactorGetManner.TravelDiary,
        ActivityTypeCharacterEnum.Gache => CharactorGetManner.GaCha,
        ActivityTypeCharacterEnum.DailyGacha or ActivityTypeCharacterEnum.DailyGachaUp or ActivityTypeCharacterEnum.TimeUp =>
            CharactorGetManner.DailyGaCha,
        ActivityTypeCharacterEnum.ArenaShop => CharactorGetManner.ArenaShop,
        ActivityTypeCharacterEnum.Direct_Purchase => CharactorGetManner.Direct_Purchase,
        ActivityTypeCharacterEnum.MysteryStore => CharactorGetManner.MysteryStore,
        ActivityTypeCharacterEnum.SecondWorldCityGift => CharactorGetManner.SecondWorldCityGift,
        ActivityTypeCharacterEnum.CharacterLottery => CharactorGetManner.CharacterLottery,
        ActivityTypeCharacterEnum.Championships => CharactorGetManner.Championships,
        _ => CharactorGetManner.NONE,
    };

    public bool IsActivityActived() =>
        source == ActivityTypeCharacterEnum.TimeUp ? Timed.IsCurrentCharactorCanOpenInTimeUp(character.Id) : State.IsRunning;

    /// <summary>An activity that has moved on to other characters counts as ended.</summary>
    public bool IsActivityEnd() => State.IsEnded || source switch
    {
        ActivityTypeCharacterEnum.Fortune => FortuneManager.Instance.charactorID != character.Id,
        ActivityTypeCharacterEnum.Gache => !GachaManager.Instance.Chars.Contains(character.Id),
        ActivityTypeCharacterEnum.DailyGacha => !Daily.Chars.Contains(character.Id),
        _ => false,
    };

    public void GotoActivityCenter()
    {
        if (Manner == CharactorGetManner.Direct_Purchase) CharacterPurchase.Offer(character);
        else CharacterWayRoutes.Open(character.Ways.FirstOrDefault(way => way.Manner == Manner) ?? new(Manner, [], 0), character);
    }

    /// <summary>Makes the running level lead to the activity.</summary>
    public void PrepareReturn()
    {
        if (Manner == CharactorGetManner.Direct_Purchase) HomeUi.Close(GameState.puzzleResultPanel);
        else if (Manner != CharactorGetManner.NONE) PuzzleManager.Instance.LeadTo(GotoActivityCenter);
    }
}
