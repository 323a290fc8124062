/*
 * Fills a player's collection by way of the game's own managers, debug options and requests.
 * GiveTo goes from levels to characters, pets, heads, frames and greenhouse, all on the shared
 * singletons. Requests are worked off in RunUntilIdle, so each step that builds on an answer must
 * come after such a run.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Records;

/// <summary>Gives a player every model, character, pet, head and frame, and the greenhouse.</summary>
internal static class FullCollection
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>The game has to start again afterwards, for the celebrations wait in line.</summary>
    public static void GiveTo(TestGame game)
    {
        // The keys are copied first, so that the loop doesn't depend on a dictionary that may
        // change while levels are unlocked.
        foreach (var level in Player.LevelDataDic.Keys.ToList()) Player.SetUnlockState(level, true);
        new ProgressDebugOptions().FinishAllLevels();
        // UnlockCharacters ends with the game idle, so the requests for the first form are through
        // before those for the second are sent.
        foreach (var form in new[] { CharacterForm.First, CharacterForm.Second }) UnlockCharacters(game, form);
        UnlockPets(game);
        PlayerHeadManager.Instance.Heads.ForEach(head => PlayerHeadManager.Instance.UnlockHead(head.HeadIconName));
        PlayerHeadManager.Instance.Frames.ForEach(frame => PlayerHeadManager.Instance.UnlockAvatarFrame(frame.BgName));
        MoveToGreenhouse(game);
    }

    private static void UnlockCharacters(TestGame game, CharacterForm form)
    {
        // The list is fixed here, so that exactly those who get pieces are unlocked below.
        var characters = CharacterDataManager.Instance.AllCharacterDatas.Where(data => data.IsOpen()).ToList();
        foreach (var data in characters) Player.AddGoods(data.GetPieceGoodsType(form), data.NeedMaxPieceCount);
        // The pieces have to be booked before the unlock requests that use them are sent.
        game.App.RunUntilIdle();
        foreach (var data in characters)
        {
            var request = new CharactorUnLockDataRequestData { charId = data.Id, unLockType = (int)form };
            NetWorkManager.Instance.Send<object>(NetMessageId.CHARACTOR_UNLOCK, request, _ => { }, SendOptions.Silent);
        }

        game.App.RunUntilIdle();
    }

    private static void UnlockPets(TestGame game)
    {
        var pets = Enum.GetValues<PetEnum>().Select(PetDataManager.Instance.GetPetDataByPetId).OfType<PetData>();
        // The copy settles who is still locked before the first unlock can change it.
        foreach (var pet in pets.Where(pet => !pet.IsUnlocked).ToList())
        {
            // The unlock is requested only in the callback of the gift, so each pet's price is
            // there first and no run is needed in between.
            Player.AddGoods(pet.PetNormalUnlockType, pet.PetNormalUnlockNeedCount,
                callBack: _ => PetDataManager.Instance.RequestPetUnlock(pet.PetId, _ => { }));
        }

        game.App.RunUntilIdle();
    }

    private static void MoveToGreenhouse(TestGame game)
    {
        var garden = CivilizationTreeManager.Instance;
        garden.Query(_ => { });
        garden.QueryLevels(_ => { });
        // Both queries must be answered before the levels they load are raised.
        game.App.RunUntilIdle();
        new GardenDebugOptions().RaiseAllLevels();
        // The raised levels are settled before the move, which comes last.
        game.App.RunUntilIdle();
        garden.Move(_ => { });
        game.App.RunUntilIdle();
    }
}
