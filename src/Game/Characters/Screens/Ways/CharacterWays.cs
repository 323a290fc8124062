using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Characters;

/// <summary>Whether the ways to a character, its pieces and its kit can be taken now.</summary>
internal static class CharacterWays
{
    public static bool IsAvailable(CharacterGetManner manner, CharacterData data, WayOrigin origin) => manner switch
    {
        CharacterGetManner.Direct_Purchase or CharacterGetManner.UnlockLevel => true,
        CharacterGetManner.CoinAndProp => origin == WayOrigin.PieceDialog,
        _ => GiverOf(manner)?.IsAvailable(manner, data, origin) == true,
    };

    public static bool IsListed(CharacterWay way, CharacterData data) => GiverOf(way.Manner)?.ListsWay(data) != false;

    /// <summary>Null for a way that belongs to no activity.</summary>
    public static WayStatus? StatusOf(CharacterGetManner manner, CharacterData data) =>
        manner is CharacterGetManner.Direct_Purchase or CharacterGetManner.UnlockLevel
            ? new(IsEnded: false, IsRunning: true)
            : GiverOf(manner)?.StatusOf(manner, data);

    /// <summary>The first of the character's ways that gives pieces of its second form now.</summary>
    public static CharacterWay? WayToSecondForm(CharacterData data) =>
        data.Ways.FirstOrDefault(way => GiverOf(way.Manner)?.GivesSecondForm(data) == true);

    private static ICharacterGiver? GiverOf(CharacterGetManner manner) =>
        ActivityManagers.All<ICharacterGiver>().Find(giver => giver.IsBehind(manner));
}
