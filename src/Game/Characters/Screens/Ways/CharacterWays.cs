using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Characters;

/// <summary>Whether the ways to a character, its pieces and its kit can be taken now.</summary>
internal static class CharacterWays
{
    public static bool IsAvailable(CharactorGetManner manner, CharactorData data, WayOrigin origin) => manner switch
    {
        CharactorGetManner.Direct_Purchase or CharactorGetManner.UnlockLevel => true,
        CharactorGetManner.CoinAndProp => origin == WayOrigin.PieceDialog,
        _ => GiverOf(manner)?.IsAvailable(manner, data, origin) == true,
    };

    public static bool IsListed(CharactorWay way, CharactorData data) => GiverOf(way.Manner)?.ListsWay(data) != false;

    /// <summary>Null for a way that belongs to no activity.</summary>
    public static WayStatus? StatusOf(CharactorGetManner manner, CharactorData data) =>
        manner is CharactorGetManner.Direct_Purchase or CharactorGetManner.UnlockLevel
            ? new(IsEnded: false, IsRunning: true)
            : GiverOf(manner)?.StatusOf(manner, data);

    /// <summary>The first of the character's ways that gives pieces of its second form now.</summary>
    public static CharactorWay? WayToSecondForm(CharactorData data) =>
        data.Ways.FirstOrDefault(way => GiverOf(way.Manner)?.GivesSecondForm(data) == true);

    private static ICharacterGiver? GiverOf(CharactorGetManner manner) =>
        ActivityManagers.All<ICharacterGiver>().Find(giver => giver.IsBehind(manner));
}
