using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.TieIns;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>Where the tap on a locked level of a timed activity leads, by the level's play mode.</summary>
internal static class ActivityLevelRoutes
{
    private static UIManager Ui => UIManager.Instance;

    public static void Follow(LevelEntry entry)
    {
        if (GoToActivityRoutes.Follow(entry) || TowerLevelRoutes.Follow(entry)) return;
        switch (entry.Data.playMode)
        {
            case PlayMode.PlayMode_EntityModel:
                entry.StartPuzzle();
                HomeUi.Close(GameState.MainUI, GameState.KitInfoPanel);
                break;
            case PlayMode.PlayMode_LasVegasPuzzle:
                PieceExchange.Offer(entry, OverallActivityType.PuzzleModel);
                break;
            case PlayMode.PlayMode_LasVegasPuzzleDiversified:
                PieceExchange.Offer(entry, OverallActivityType.PuzzleDiversified);
                break;
            case PlayMode.PlayMode_Fortune
                when FortuneManager.Instance.Kit_IsEnd(entry.Kit) || !FortuneManager.Instance.Kit_IsActived(entry.Kit):
                ToastClosed(FortuneManager.Instance.Kit_IsEnd(entry.Kit));
                break;
            case PlayMode.PlayMode_Exchange:
                OfferTieIn();
                break;
            case PlayMode.PlayMode_Arena:
                ArenaLevels.Offer(entry);
                break;
            case PlayMode.PlayMode_TravelDiary:
                OfferForMileage(entry);
                break;
            case PlayMode.PlayMode_MysteryStore:
                OfferForMysteryTokens(entry.Level);
                break;
        }
    }

    /// <summary>Opens a tab of the activity bar, which then returns to the kit detail screen.</summary>
    public static void OpenBar(OverallActivityType tab, bool closesKitDetail = true)
    {
        OverallActivityManager.Instance.OpenOverallActivityUI(tab);
        Ui.SetCurrentSelectMainPanel(GameState.KitInfoPanel);
        if (closesKitDetail) HomeUi.Close(GameState.KitInfoPanel);
    }

    public static void AskToGo(int activityName, Action go) =>
        HomeUi.Ask(Texts.Get(TextId.GoToActivityQuestion, Texts.Get(activityName)), go, height: 150);

    /// <summary>For an event that can't be entered: it is over, or the player has not unlocked it yet.</summary>
    public static void ToastClosed(bool isEnded)
    {
        if (isEnded) HomeUi.Toast(TextId.ActivityEnded);
        else ToastNotOpen();
    }

    public static void ToastNotOpen() => Ui.ShowToast(Texts.Get(TextId.Activity) + Texts.Get(TextId.ActivityNotOpen));

    public static void LeaveEndedKit()
    {
        HomeUi.Close(GameState.KitInfoPanel);
        HomeUi.Toast(TextId.ActivityEnded);
    }

    private static void OfferTieIn()
    {
        if (!TamberloManager.Instance.IsOverAllActived())
        {
            HomeUi.Tell(Texts.Get(TextId.SaleEnded));
            return;
        }

        OverallActivityManager.Instance.SetToggleChange(OverallActivityType.Tamberlo, false);
        Ui.ShowUI(GameState.OverallActivtyBar);
    }

    private static void OfferForMileage(LevelEntry entry)
    {
        var diary = TravelDiaryManager.Instance;
        if (diary.GetModelDataByPuzzleName(entry.Level) is not { } reward || diary.IsEnd(entry.Kit)) HomeUi.Toast(TextId.ActivityEnded);
        else if (!diary.IsActived(entry.Kit)) ToastNotOpen();
        else if (diary.Miles < reward.LevelExchangeNum)
            HomeUi.Ask(Texts.Get(TextId.MileageShort), () => OpenBar(OverallActivityType.TravelDiary, false));
        else HomeUi.Ask(Texts.Get(TextId.MileageTrade, reward.LevelExchangeNum), () => diary.Exchange(reward, reply =>
        {
            if (ActivityDialogs.Accept(reply)) PlayerDataManager.Instance.RefreshLevelLockState.Raise();
        }));
    }

    private static void OfferForMysteryTokens(PuzzleName level)
    {
        var shop = SecretDataManager.Instance;
        if (shop.IsMysteryStoreEnd()) HomeUi.Toast(TextId.ActivityEnded);
        else if (!shop.IsMysteryStoreActived()) ToastNotOpen();
        else Ui.ShowCommonDialog(CommonDialogEnum.ConsumeMysteryToken, shop.GetShopPriceNum(level), Exchange);

        void Exchange()
        {
            if (shop.IsMysteryStoreActived()) shop.RequestShopExchange(shop.GetSecretShopIdByLevelId(level));
            else LeaveEndedKit();
        }
    }
}
