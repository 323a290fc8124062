/*
 * Fills the character part of a profile card when a profile is asked for: up to two favourites,
 * then four counts, all taken from the characters that the viewed player owns.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Adds the favourites and the counts of characters to a player's card.</summary>
internal sealed class CharacterProfileShare : IMessages
{
    private const int MostFavourites = 2;
    private const int Sr = 1;
    private const int Ssr = 2;
    private const int SecondForm = 1;

    public void Map(MessageRoutes routes) => routes.AtProfile(Describe);

    private static void Describe(Player viewed, OtherPlayerDataMsgData card)
    {
        var owned = Character.All(viewed).Where(character => character.IsOwned).ToList();
        // A favourite is marked in the save under its character's number. If more are marked, the
        // first two in the order of Character.All are shown; a mark on a character that is not
        // owned is ignored.
        card.loveCharIdList.AddRange(owned
            .Where(character => viewed.Save[$"{ProfileKeys.Favourite}_{character.Row.Id}"] == "1")
            .Take(MostFavourites)
            .Select(character => new PlayerLoverChar(character.Row.Id, HasSecondForm(character) ? 1 : 0)));

        void Add(AchievementCardType type, int count) => card.cardList.Add(new() { type = type, curNum = count });
        Add(AchievementCardType.CharactorUnlock, owned.Count);
        Add(AchievementCardType.SrCharactorUnlock, owned.Count(character => character.Row.RarityLevel == Sr));
        Add(AchievementCardType.SsrCharactorUnlock, owned.Count(character => character.Row.RarityLevel == Ssr));
        // Counts owners of the second form, whichever form is displayed.
        Add(AchievementCardType.HeteroCharactorUnlock, owned.Count(HasSecondForm));
    }

    private static bool HasSecondForm(Character character) => character.State.Forms.Contains(SecondForm);
}
