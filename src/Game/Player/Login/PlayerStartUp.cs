/*
 * Prepares the player object before any account's save is loaded. Init marks the data as not
 * ready, hooks the player to the scene, save, clock and new-day events, and then fills goods,
 * tables and pop-up conditions. The account's own values come later, when the save event calls
 * LoadDataFromCloud, which sets the ready flag.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Player;

/// <summary>Sets the player's data up when the game starts, from the tables and from what the device remembers.</summary>
public static class PlayerStartUp
{
    extension(PlayerDataManager player)
    {
        public void Init()
        {
            PlayerPurchaseData.Instance.Init();
            player.IsInitSuccessData = false;
            Subscribe(player);
            player.InitAfData();
            VipDataManager.Instance.Init();

            player.InitOrder();
            player.CurrentTheTicketCount = PlayerKeys.Tickets.Value;
            player.LoadAdCoinAllowances();
            // LoginLoad loads the goods again once the account's save is there.
            player.LoadStoredGoods();
            player.BuildTables();
            player.BuildMusic();
            OverallActivityManager.Instance.Init();
            player.ChangeThemeOrder();

            player.ResetShowInCycle();
            player.SetLastLevel(PuzzleName.None);
            player.SetFlourishActivityIsFromBattle(false);
            player.RegisterPopWindows();
            player.RecentRecordKitData.InitData();
            player.InitFirstCityNo();
        }
    }

    private static void Subscribe(PlayerDataManager player)
    {
        // Each handler is removed before it is added, so a repeated Init doesn't make it run twice
        // per event.
        SceneLoadManager.Instance.NamedSceneLoaded.Remove(player.OnSceneManagerLoadFinish);
        SceneLoadManager.Instance.NamedSceneLoaded.Add(player.OnSceneManagerLoadFinish);
        UserDataManager.LoadDataComplete.Remove(player.LoadDataFromCloud);
        UserDataManager.LoadDataComplete.Add(player.LoadDataFromCloud);
        // Despite its name, OnSecondsChange is called on the minute event.
        TimeManager.OnMinutesChange.Remove(player.OnSecondsChange);
        TimeManager.OnMinutesChange.Add(player.OnSecondsChange);
        TimeManager.OnNewDay.Remove(NewDayLoad.Run);
        TimeManager.OnNewDay.Add(NewDayLoad.Run);
        player.Activation.Subscribe();
    }
}
