/*
 * Answers whether the activity behind a character is running or over, and opens the way to it. The
 * status is asked anew at each read through CharacterSources, with extra checks for activities
 * whose characters change. CharacterDialogSublimation uses the status to choose its button, then
 * calls GotoActivityCenter outside a level or PrepareReturn within one.
 */
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Characters;

/// <summary>The activity that gives the character of a level: its status, and the route to it.</summary>
internal sealed class PlacementSource(ActivityTypeCharacterEnum source, CharacterData character, Kit kit)
{
    private static DailyGachaManager Daily => DailyGachaManager.Instance;

    private static DailyTimeGachaManager Timed => DailyTimeGachaManager.Instance;

    private (bool IsRunning, bool IsEnded) State => CharacterSources.StateOf(source, character.CharacterEnum, kit);

    /// <summary>
    /// Links the kind of activity to the manner by which a character's ways are searched. Three
    /// daily kinds share DailyGaCha; a kind without an arm gives NONE.
    /// </summary>
    private CharacterGetManner Manner => source switch
    {
        ActivityTypeCharacterEnum.ClimbTowerActivity => CharacterGetManner.ClimbTowerActivity,
        ActivityTypeCharacterEnum.Fortune => CharacterGetManner.Fortune,
        ActivityTypeCharacterEnum.TravelDiary => CharacterGetManner.TravelDiary,
        ActivityTypeCharacterEnum.Gache => CharacterGetManner.GaCha,
        ActivityTypeCharacterEnum.DailyGacha or ActivityTypeCharacterEnum.DailyGachaUp or ActivityTypeCharacterEnum.TimeUp =>
            CharacterGetManner.DailyGaCha,
        ActivityTypeCharacterEnum.ArenaShop => CharacterGetManner.ArenaShop,
        ActivityTypeCharacterEnum.Direct_Purchase => CharacterGetManner.Direct_Purchase,
        ActivityTypeCharacterEnum.MysteryStore => CharacterGetManner.MysteryStore,
        ActivityTypeCharacterEnum.SecondWorldCityGift => CharacterGetManner.SecondWorldCityGift,
        ActivityTypeCharacterEnum.CharacterLottery => CharacterGetManner.CharacterLottery,
        ActivityTypeCharacterEnum.Championships => CharacterGetManner.Championships,
        _ => CharacterGetManner.NONE,
    };

    /// <summary>
    /// TimeUp depends on the character's own time window, so the general state is not asked.
    /// </summary>
    public bool IsActivityActivated() =>
        source == ActivityTypeCharacterEnum.TimeUp ? Timed.IsCurrentCharacterCanOpenInTimeUp(character.Id) : State.IsRunning;

    /// <summary>An activity that has moved on to other characters counts as ended.</summary>
    public bool IsActivityEnd() => State.IsEnded || source switch
    {
        ActivityTypeCharacterEnum.Fortune => FortuneManager.Instance.CharacterID != character.Id,
        ActivityTypeCharacterEnum.Gache => !GachaManager.Instance.Chars.Contains(character.Id),
        ActivityTypeCharacterEnum.DailyGacha => !Daily.Chars.Contains(character.Id),
        _ => false,
    };

    public void GotoActivityCenter()
    {
        // The first way with this manner wins. If the character has none, a bare way with just the
        // manner is built, so that the route can still be opened.
        if (Manner == CharacterGetManner.Direct_Purchase) CharacterPurchase.Offer(character);
        else CharacterWayRoutes.Open(character.Ways.FirstOrDefault(way => way.Manner == Manner) ?? new(Manner, [], 0), character);
    }

    /// <summary>Makes the running level lead to the activity.</summary>
    public void PrepareReturn()
    {
        // A direct purchase registers no route and only closes the result panel. NONE leaves the
        // level as it is.
        if (Manner == CharacterGetManner.Direct_Purchase) HomeUi.Close(GameState.puzzleResultPanel);
        else if (Manner != CharacterGetManner.NONE) PuzzleManager.Instance.LeadTo(GotoActivityCenter);
    }
}
