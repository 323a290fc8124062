/*
 * Answers the requests of the pet home and adds its share to a player's profile card. A handler
 * builds one Home for the player and puts helpers such as HomePets over that same Home, lets them
 * make the change, and only then writes the reply from them. The order matters, because the reply
 * is read from the changed objects. The rules of each change lie in Home and HomePets, whose
 * result codes are passed on here.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The messages of the pet home. Every reply, a refusal as well, carries the present state of what it is about.</summary>
internal sealed class PetHomeMessages : IMessages
{
    public void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.PETHOME_CONFIG_DATA, Read);
        routes.On(NetMessageId.PETHOME_UPDATE_PET, MovePet);
        routes.On(NetMessageId.PETHOME_TOKEN_RECEIVE, (Player player) => CollectTokens(player));
        routes.On(NetMessageId.PETHOME_EVENT_REWARD, TakeEvent);
        routes.On(NetMessageId.PETHOME_SEND_GIFT, (Player player, SendGiftReq request) =>
            WithPets(player, pets => pets.Give(request.petId, request.giftId)));
        routes.On(NetMessageId.PETHOME_BUY_GIFT, (Player player, BuyGiftReq request) =>
            WithPets(player, pets => pets.BuyGifts(request.id, request.num)));
        routes.On(NetMessageId.PETHOME_UNLOCK_AREA, OpenArea);
        routes.On(NetMessageId.PETHOME_LEVEL_REWARD, TakeLevelReward);
        routes.AtProfile(Describe);
    }

    /// <summary>
    /// Needs card.lookHome to be set already, which Fetch does before it has the card filled. At 0
    /// the home's record is left out, but the level and the two furniture counts are still added.
    /// </summary>
    private static void Describe(Player viewed, OtherPlayerDataMsgData card)
    {
        var home = new Home(viewed);
        if (card.lookHome != 0) card.allHomeData = PetHomeRecord.Of(home);
        var buildings = home.State.Made.Count + new Room(viewed).MadeModels;
        var decorations = home.Design.Decorations.Count(row => viewed.Goods.Count(row.GoodId) > 0);
        // A home that was never founded is reported as level 0, not as the level that its Level
        // property gives.
        card.cardList.Add(new() { type = AchievementCardType.HomeMaxLevel, curNum = home.State.IsFounded ? home.Level.Id : 0 });
        card.cardList.Add(new() { type = AchievementCardType.FurnitureUnlock, curNumList = [buildings, decorations] });
    }

    private static Reply<PetHomeConfigResData> Read(Player player, PetHomeConfigReq request)
    {
        var home = new Home(player);
        home.Found();
        var pets = new HomePets(home);
        // Only status 1 brings in the first pet; with other values the home is still founded, kept
        // and described.
        if (request.status == 1) pets.WelcomeFirstPet();
        // What the player was shown as found is not counted anew on another day.
        home.Keep();
        return PetHomeRecord.Of(home, pets);
    }

    private static Reply<PetHomeConfigResData> WithPets(Player player, Func<HomePets, int> change)
    {
        var home = new Home(player);
        var pets = new HomePets(home);
        // Arguments are evaluated from left to right, so the change has run before the record is
        // written. Swapping them into separate statements the other way round would send the state
        // from before the change.
        return new(change(pets), PetHomeRecord.Of(home, pets));
    }

    private static Reply<PetHomeConfigResData> MovePet(Player player, PetHomeUpdatePetStateReq request)
    {
        // An unknown type touches no pet, yet the reply still has its record. The request's type,
        // pet and place are then echoed in it, whatever the code is.
        var reply = WithPets(player, pets => request.type switch
        {
            PetHomeUpdatePetStateReq.Invite => pets.Invite(request.petId, request.pos),
            PetHomeUpdatePetStateReq.SendAway => pets.SendAway(request.petId),
            _ => NetWorkErrorCode.INVALID_PARAM,
        });
        (reply.Data!.type, reply.Data.petId, reply.Data.pos) = (request.type, request.petId, request.pos);
        return reply;
    }

    private static Reply<PetHomeConfigResData> CollectTokens(Player player)
    {
        var home = new Home(player);
        var pets = new HomePets(home);
        // Collecting comes before the record, so that the token balance and the number of
        // collections in it are read afterwards.
        var places = pets.Collect();
        var record = PetHomeRecord.Of(home, pets);
        record.rewardPointList = places;
        return record;
    }

    private static Reply<PetHomeConfigResData> TakeEvent(Player player, EventRewardReq request)
    {
        var home = new Home(player);
        var pets = new HomePets(home);
        var found = pets.TakeEvent(request.petId);
        // Written before the test for null because both outcomes return it; only a find adds the
        // event's id and its reward in tokens.
        var record = PetHomeRecord.Of(home, pets);
        if (found is null) return new(PetCode.NothingFound, record);

        (record.eventId, record.rewardItem) = (found.Id, StoreGoods.Item(Goods.HomeToken, found.BonusSmile));
        return record;
    }

    private static Reply<UnlockAreaResData> OpenArea(Player player, UnlockAreaReq request)
    {
        var (home, decorations) = (new Home(player), new List<CBagItem>());
        // The empty list goes through Open first and then into Describe, so the decorations that
        // opening the area puts into it can reach the reply.
        var code = home.Open(request.id, decorations);
        return new(code, new UnlockAreaResData
        {
            unlockAreaList = home.Areas,
            unlockFurnitureList = new HomeFurniture(home).Points,
            petPointList = new HomePets(home).Points,
            homeLevelRewardList = home.Rewards,
            decorateRes = new HomeDecorations(home).Describe(decorations),
        });
    }

    private static Reply<ReceiveHomeLevelRewardData> TakeLevelReward(Player player, ReceiveHomeLevelRewardReq request)
    {
        var home = new Home(player);
        // Taken before the reply is built, since the reward list and the bill's totals are read
        // from this same Home.
        var code = home.TakeReward(request.level);
        return new(code, new ReceiveHomeLevelRewardData
        {
            level = request.level,
            homeLevelRewardList = home.Rewards,
            furnitureStateDateList = new HomeFurniture(home).States,
            changeItemList = home.Bill.Totals,
        });
    }
}
