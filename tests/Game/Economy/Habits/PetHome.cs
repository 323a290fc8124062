/*
 * Runs the pets' home for a day: unlocking, collecting, inviting, gifts, furniture and the pass,
 * in that order. The reply to the token request is a snapshot that Invite, CareFor and the reward
 * loops share, and it is not refreshed between them. Furnish takes its rows from the config tables
 * instead, and ClaimPass asks for a state of its own.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Collects what the pets have found, gives them cheap gifts, and makes whatever furniture it can.</summary>
internal sealed class PetHome : IHabit
{
    private const int Pets = 4, Snack = 1, GiftsADay = 3, Seasons = 10;
    private const int Coins = 4, Tokens = 5, SeasonTokens = 8;

    public void Practise(EconomyGame game)
    {
        game.Note("pet home");
        if (!EconomyGame.IsUnlocked(FunctionIdType.PetHome)) return;

        game.Tell(PETHOME_CONFIG_DATA, new PetHomeConfigReq { status = 1 });
        // Sent before the home is asked for, so a pet unlocked now can already be in the list.
        // Refusals are ignored.
        for (var pet = 1; pet <= Pets; pet++) game.Tell(PET_SYNTHESID, new PetUnLockReq(pet));
        if (game.Ask<PetHomeConfigResData>(PETHOME_TOKEN_RECEIVE) is not { } home) return;

        Invite(game, home);
        CareFor(game, home);
        foreach (var area in home.unlockAreaList.Where(area => area.state == AreaPoint.CanOpen))
            game.Tell(PETHOME_UNLOCK_AREA, new UnlockAreaReq(area.id));
        foreach (var level in home.homeLevelRewardList.Where(reward => reward.state == HomeLevelReward.Ready))
            game.Tell(PETHOME_LEVEL_REWARD, new ReceiveHomeLevelRewardReq(level.id));
        game.Note("furniture");
        Furnish(game);
        game.Note("home pass");
        ClaimPass(game);
    }

    private static void Invite(EconomyGame game, PetHomeConfigResData home)
    {
        // Leaves out pets that already have a place, so none is invited twice.
        var pets = home.petList.Where(pet => pet.unlockState == 1 && !home.petPointList.Exists(place => place.petId == pet.petId));
        // Zip stops at the shorter side: three waiting pets and two free places make two
        // invitations, each to a different place.
        foreach (var (pet, place) in pets.Zip(home.petPointList.Where(place => place.IsOpen() && place.IsFree())))
        {
            game.Tell(PETHOME_UPDATE_PET,
                new PetHomeUpdatePetStateReq(PetHomeUpdatePetStateReq.Invite, pet.petId, place.id));
        }
    }

    private static void CareFor(EconomyGame game, PetHomeConfigResData home)
    {
        var owned = home.petList.FindAll(pet => pet.unlockState == 1);
        foreach (var pet in owned) game.Tell(PETHOME_EVENT_REWARD, new EventRewardReq(pet.petId));
        // The gifts go round the owned pets: with two pets the order is first, second, first. The
        // count test also keeps the remainder below from dividing by zero.
        for (var gift = 0; gift < GiftsADay && owned.Count > 0; gift++)
        {
            // One snack is bought for each one sent, so the gift does not depend on stock.
            game.Tell(PETHOME_BUY_GIFT, new BuyGiftReq(Snack, 1));
            game.Tell(PETHOME_SEND_GIFT, new SendGiftReq(Snack, owned[gift % owned.Count].petId));
        }
    }

    /// <summary>The plan that costs coins waits until there are plenty.</summary>
    private static void Furnish(EconomyGame game)
    {
        foreach (var furniture in LocalModelManager.Instance.PetHome_HomeFurniture.GetAllBeans())
        {
            // Making is tried first, and drawings are bought only for what could not be made. The
            // piece itself is not tried again until the next visit.
            if (!game.Tell(PETHOME_MAKE_FURNITURE, new MakeFurnitureReq(furniture.Id)))
            {
                // Coins come last. The answers are ignored, so a refusal moves on to the next way.
                foreach (var way in (int[])[SeasonTokens, Tokens, Coins])
                    game.Tell(PETHOME_BUY_DRAW, new BuyDrawReq(furniture.Id, way));
            }
        }

        foreach (var model in LocalModelManager.Instance.IslandRoom_RoomModel.GetAllBeans())
            game.Tell(HOUSE_MAKE_MODEL, new MakeHouseModelReq { modelId = model.Id });
        foreach (var sky in LocalModelManager.Instance.PetHome_HomeSky.GetAllBeans())
            game.Tell(PETHOME_BUY_SKY_ITEM, new BuySkyItemReq(sky.Id));
    }

    private static void ClaimPass(EconomyGame game)
    {
        if (game.Ask<HomeBattleConfigData>(PETHOME_BATTLE_CONFIG, new HomeBattleConfigReq(Seasons)) is not { } pass) return;

        // Opens boxes for videos until one is refused.
        while (game.TellForVideo(PETHOME_GET_RANDOM_BOX, new GetPetHomeRadBoxReq(Seasons, GetPetHomeRadBoxReq.Video)))
        {
        }

        // The list dates from before the boxes were opened.
        foreach (var task in pass.taskList.Where(task => task.state == PetHomeBattleTaskStatus.CanReceive))
            game.Tell(PETHOME_BATTLE_TASK_REWARD, new HomeBattleGetTaskRewardReq(Seasons, task.id));
        // Sent after the task rewards; the flag asks for all hearts' rewards at once, with both
        // ids left at 0.
        game.Tell(PETHOME_BATTLE_HEART_REWARD, new HomeBattleTokenRewardReq(Seasons, 0, 0, isReceiveAll: 1));
    }
}
