/*
 * Reports a player's pets at login and on the profile card, and unlocks one on request. Ownership
 * and price are decided in Pet, whose records and codes are passed on here.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Unlocks pets, and tells at login which ones the player has.</summary>
internal sealed class PetMessages : IMessages
{
    public void Map(MessageRoutes routes)
    {
        routes.AtLogin((player, _, state) => state.petList = Pet.RecordsOf(player));
        routes.AtProfile(Describe);
        routes.On(NetMessageId.PET_SYNTHESID, Unlock);
    }

    private static void Describe(Player viewed, OtherPlayerDataMsgData card)
    {
        var owned = Pet.RecordsOf(viewed).Count(pet => pet.unlockState == 1);
        card.cardList.Add(new() { type = AchievementCardType.PetUnlock, curNum = owned });
        // OfCharacter gives 0 where no owned pet belongs, so the first positive id wins; without
        // one the card gets no pet entry.
        var companion = Character.All(viewed).Select(Pet.OfCharacter).FirstOrDefault(pet => pet > 0);
        if (companion > 0) card.Saved[ProfileKeys.Pet] = $"{companion}";
    }

    private static Reply<PetUnlockData> Unlock(Player player, PetUnLockReq request)
    {
        if (Pet.Find(player, request.petId) is not { } pet) return NetWorkErrorCode.INVALID_PARAM;

        // Unlocking comes first, so the record shows the pieces that remain.
        var code = pet.Unlock();
        return new(code, pet.Record());
    }
}
