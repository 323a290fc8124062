/*
 * Holds two groups of strings: whole save keys, which All lists, and pieces that become a key only
 * when joined with a level's name. Visitors find the values in OtherPlayerDataMsgData.Saved under
 * the same strings, so a changed spelling, however odd it looks, would no longer match what is
 * saved.
 */
namespace Brenvale.Protocol;

/// <summary>The keys of a player's save that visitors may read.</summary>
public static class ProfileKeys
{
    public const string Levels = "levelCompleteStr";
    public const string LevelsRecounted = "levelCompleteNewStr";
    public const string Name = "playerNameKey";
    public const string Head = "playerAccountIconKey";
    public const string Frame = "playerAccountIconBgKeyFalse";
    public const string VipFrame = "playerAccountIconBgKeyTrue";
    public const string World = "CurrentPlayerWorldDataKey";
    public const string SubscriptionEnd = "SubscriptEndTimeStamp";
    public const string MonthCardEnd = "MonthCardEndTimeStamp";
    public const string Pet = "petId";
    public const string Cities = "cityAllLevelCompleteStr";
    public const string FirstWorldCities = "firstWorldCityCompleteStr";
    public const string SecondWorldCities = "secondWorldCityCompleteStr";
    public const string Kits = "kitCompleteStr";
    public const string Favourite = "CharactrorIsFavouriteDataKey";
    public const string Card = "playerAccpuntCardKey";

    // These three end in the name of a level.
    public const string CharacterShown = "QM_levelShowCharacterState_";
    public const string CharacterPlaced = "QM_levelShowCharacterSublimateState_";
    public const string CharacterForm = "QM_levelShowCharacterLevelState_";

    // These two follow the name of a level.
    public const string Finished = "FinishStatus";
    /// <summary>
    /// The underscore belongs to this piece, but Finished has none: a level named A gives
    /// A_currentLevelTimeKey and AFinishStatus.
    /// </summary>
    public const string Seconds = "_currentLevelTimeKey";

    /// <summary>
    /// A new whole key must be added here by hand; declaring the constant does not list it.
    /// </summary>
    public static IReadOnlyList<string> All { get; } =
    [
        Levels, LevelsRecounted, Name, Head, Frame, VipFrame, World, SubscriptionEnd, MonthCardEnd, Pet, Cities, FirstWorldCities,
        SecondWorldCities, Kits, Favourite, Card,
    ];
}
