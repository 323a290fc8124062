/*
 * Turns the present state of a home into the one large record that the game reads. It changes
 * nothing itself: it gathers values from the Home, its pets and furniture, the gift boxes, the
 * room and the profile note. Callers therefore make and keep their changes first, then pass the
 * same Home, whose bill supplies the changed items.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Writes the record of a pet home, which all its replies and the visitors get.</summary>
internal static class PetHomeRecord
{
    /// <summary>
    /// Handlers pass the HomePets on which they have just acted. Without one, as for a visitor's
    /// card, a new one is made over the same Home.
    /// </summary>
    public static PetHomeConfigResData Of(Home home, HomePets? pets = null)
    {
        pets ??= new HomePets(home);
        var (player, room, furniture) = (home.Player, new Room(home.Player), new HomeFurniture(home));
        var boxes = new HomeBoxes(home.Player);
        var (before, now, experience) = (home.LevelBefore, home.Level, home.State.Experience);
        // At the highest level no row has the next id, so needExp is 0. With 250 experience on a
        // level whose TotalExp is 200, leftExp is 50. The characters' attributes are listed only
        // if the level changed, and are empty otherwise.
        return new()
        {
            beforeHomeLevel = before.Id,
            homeLevel = now.Id,
            homeToken = player.Goods.Count(Goods.HomeToken),
            totalExp = experience,
            needExp = home.Design.Levels.Find(level => level.Id == now.Id + 1)?.NeedExp ?? 0,
            leftExp = experience - now.TotalExp,
            petPointList = pets.Points,
            unlockAreaList = home.Areas,
            unlockFurnitureList = furniture.Points,
            petList = pets.Records,
            homeLevelRewardList = home.Rewards,
            furnitureStateDateList = furniture.States,
            changeItemList = home.Bill.Totals,
            receiveTimes = home.State.Collections,
            todayGiftTimes = pets.GiftsToday,
            maxGiftTimes = home.Rules.GiftsADay,
            beforeHomeAttribList = Attributes(before),
            homeAttribList = Attributes(now),
            beforeAreaNum = before.SpacesNum,
            currentAreaNum = now.SpacesNum,
            charactorList = before.Id == now.Id ? [] : CharactersOf(player),
            lookHome = ProfileState.Of(player).LookHome,
            skyId = home.State.Sky,
            randomGiftStatus = boxes.IsThere ? 1 : 0,
            gold = boxes.Price,
            totalGiftSum = boxes.PerDay,
            surplusGiftSum = boxes.Left,
            surplusTime = boxes.SecondsLeft,
            decorateRes = new HomeDecorations(home).Describe(),
            curRoom = room.Describe(),
            roomModeList = room.States(ofFloors: false),
            roomGroundList = room.States(ofFloors: true),
        };
    }

    /// <summary>
    /// The attribute's id is its position in the scores, counted from 1: scores of 10 and 20 become
    /// attribute 1 with 10 and attribute 2 with 20. Reordering ScoresOf would therefore change
    /// their meaning.
    /// </summary>
    private static List<HomeAttribute> Attributes(PetHome_HomeConfig level) =>
        [.. HomeDesign.ScoresOf(level).Select((score, index) => new HomeAttribute { attribId = index + 1, attribVal = score })];

    /// <summary>Reads the home as it was stored: call this after the new level was kept.</summary>
    private static List<BaseAttrib> CharactersOf(Player player) =>
        [.. Character.All(player).Where(character => character.IsOwned).Select(character => new BaseAttrib
        {
            id = character.Row.Id,
            baseAttribList = character.Info().baseAttribList,
        })];
}
