/*
 * Gives each task type of the pass a picture, and leads the player to where the task is done.
 * Follow picks the route. Routes to another scene go through Leave, which closes the task panel
 * and the activity before it runs the given action, or only shows a message while the home is
 * locked. Buying hearts opens a dialog instead, and a decoration task scrolls the track if it can.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Where the tasks of the pass are done.</summary>
internal static class PassTaskRoutes
{
    private static PetHomeManager Home => PetHomeManager.Instance;

    /// <summary>
    /// A type without an arm of its own gets the hammer, so a new type has a picture at once.
    /// </summary>
    public static Sprite? PictureOf(PetHomeBattleTaskType type) => type switch
    {
        PetHomeBattleTaskType.DiamondBuyToken or PetHomeBattleTaskType.TotalConsumeDiamond => RewardPicture.IconOf(GoodsType.Diamond),
        PetHomeBattleTaskType.TotalConsumeCion => RewardPicture.IconOf(GoodsType.Coin),
        PetHomeBattleTaskType.DailyReceiveToken => RewardPicture.IconOf(GoodsType.PetHomeToken),
        PetHomeBattleTaskType.DailySendPetGift or PetHomeBattleTaskType.SendToSpecificPet => RewardPicture.IconOf(GoodsType.PetHomeGift1),
        PetHomeBattleTaskType.DailySendHatGift => RewardPicture.IconOf(GoodsType.PetHomeGift2),
        PetHomeBattleTaskType.DailyHelpPet or PetHomeBattleTaskType.TotleHelpPetTimes => Resources.Load<Sprite>("icons/paw"),
        PetHomeBattleTaskType.OpenBoxTimes => Resources.Load<Sprite>("icons/gift"),
        PetHomeBattleTaskType.GetDecorateCount => Resources.Load<Sprite>("icons/flower"),
        PetHomeBattleTaskType.TotalMakeHouseModelCount => Resources.Load<Sprite>("icons/pet_house"),
        PetHomeBattleTaskType.TotalMakeFlyCount => Resources.Load<Sprite>("icons/balloon"),
        _ => Resources.Load<Sprite>("icons/hammer"),
    };

    /// <summary>Coins and diamonds are spent everywhere, so these tasks lead nowhere.</summary>
    public static bool Leads(PetHomeBattleTaskType type) =>
        type is not (PetHomeBattleTaskType.TotalConsumeCion or PetHomeBattleTaskType.TotalConsumeDiamond);

    public static void Follow(PetHomeBattleTaskData task)
    {
        switch (task.TaskType)
        {
            case PetHomeBattleTaskType.DiamondBuyToken:
                UIManager.Instance.ShowUIWithInputData(GameState.PetHomeBattleBuyTokenPanel, UIGroup.SECOND, task.Id);
                break;
            case PetHomeBattleTaskType.DailySendPetGift or PetHomeBattleTaskType.DailySendHatGift:
                // The first unlocked pet will do for these tasks; with none unlocked, the way
                // leads to the island.
                if (PetDataManager.Instance.GetAllUnlockPetDatas() is [var pet, ..]) GoToPet(pet);
                else GoHome();
                break;
            case PetHomeBattleTaskType.SendToSpecificPet:
                // TaskVar holds the pet's id here. If no pet is found for it, nothing happens and
                // the panel stays open.
                if (PetDataManager.Instance.GetPetDataByPetId((PetEnum)task.TaskVar) is { } special) GoToPet(special);
                break;
            case PetHomeBattleTaskType.GetDecorateCount:
                GoToDecoration();
                break;
            case PetHomeBattleTaskType.TotalMakeHouseModelCount:
                Leave(() => SmallHouseManager.Instance.LoadSmallHouseScene(HouseBtnTypeEnum.Build));
                break;
            // Coin and diamond tasks would land here too, but their rows show no go button,
            // because Leads is false for them.
            default:
                GoHome();
                break;
        }
    }

    private static void GoHome(HomeJumpToScene jump = HomeJumpToScene.None) => Leave(() => Home.LoadPetHomeScene(jump));

    /// <summary>A newcomer meets the island's own guide first; a locked pet is unlocked there.</summary>
    private static void GoToPet(PetData pet)
    {
        // With the home locked, GoHome ends in the message of Leave, and no scene is loaded.
        if (!Home.IsFunctionUnlock() || GuideHelper.Instance.IsCanStartGuide(GuideIdType.PetHome)) GoHome();
        else if (!pet.IsUnlocked) GoHome(HomeJumpToScene.AllPet);
        else Leave(() => PetShowManager.Instance.ShowPet(pet.PetId));
    }

    private static void GoToDecoration()
    {
        // Closed first, so that the track is not covered while it scrolls. The panel is gone even
        // if GoHome then only reports that the home is locked.
        HomeUi.Close(GameState.PetHomeBattleTaskPanel);
        var page = HomeUi.Find<OverallActivityBar>(GameState.OverallActivtyBar).OrNone()?.Owner.GetBelow<PetHomeBattlePanel>();
        // Scrolling needs both a decoration level and the open page; if either is missing, the
        // island is opened.
        if (PetHomeBattleManager.Instance.GetDecorateLevel() is { } level && page != null) page.Track.ScrollTo(level.id);
        else GoHome();
    }

    private static void Leave(Action go)
    {
        // Checked before the closing below, so a refusal leaves the activity open.
        if (!Home.IsFunctionUnlock())
        {
            HomeUi.Tell(Texts.Get(TextId.PetHomeLocked));
            return;
        }

        HomeUi.Close(GameState.PetHomeBattleTaskPanel);
        OverallActivityManager.Instance.ExitOverallActivityPanel();
        go();
    }
}
