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
            player.isInitSuccessData = false;
            Subscribe(player);
            player.InitAfData();
            VipDataManager.Instance.Init();

            player.InitOrder();
            player.CurrentTheTicketCount = PlayerKeys.Tickets.Value;
            player.LoadAdCoinAllowances();
            player.LoadStoredGoods();
            player.BuildTables();
            player.BuildMusic();
            OverallActivityManager.Instance.Init();
            player.ChangeThemeOrder();

            player.ResetShowInCycle();
            player.SetLastLevel(PuzzleName.None);
            player.SetFlourshActivityIsFromBattle(false);
            player.RegisterPopWindows();
            player.m_RecentRecordKitData.InitData();
            player.InitFirstCityNo();
        }
    }

    private static void Subscribe(PlayerDataManager player)
    {
        SceneLoadManager.Instance.refreshSceneLoadFinishToName -= player.OnSceneManagerLoadFinish;
        SceneLoadManager.Instance.refreshSceneLoadFinishToName += player.OnSceneManagerLoadFinish;
        UserDataManager.LoadDataComplate -= player.LoadDataFromCloud;
        UserDataManager.LoadDataComplate += player.LoadDataFromCloud;
        TimeManager.OnMinutesChanage -= player.OnSecondsChanage;
        TimeManager.OnMinutesChanage += player.OnSecondsChanage;
        TimeManager.OnNewDay -= NewDayLoad.Run;
        TimeManager.OnNewDay += NewDayLoad.Run;
        player.Activation.Subscribe();
    }
}
