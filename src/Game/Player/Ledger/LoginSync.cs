/*
 * Sends the device's state at login and replaces it with the server's answer. Send builds the
 * request and lets the login shares add to it; Receive sorts the replies into accepted, refused
 * and missing. Accept takes over the state only if it belongs to the user who is logged in: first
 * the progress, then a finish that was interrupted, then the start of the game, and last the
 * features that build on it.
 */
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Pets;
using Brenvale.Game.Profile;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;
using Brenvale.Protocol;
using static Brenvale.Game.Player.LoginLoad;

namespace Brenvale.Game.Player;

/// <summary>Adopts the server's state of the player at login. Until that has worked, a dialog offers to try again.</summary>
internal static class LoginSync
{
    /// <summary>
    /// This code and the next are made on the device and go to the error dialog in place of a
    /// server code.
    /// </summary>
    private const int NoReply = -100_000;
    private const int OtherUser = -100_001;
    private const int LoginScene = -1;
    private const int AttributionSetting = 1;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static void Send()
    {
        var request = LoginSyncRequest.Build();
        // Has to run between Build and the sending, because shares such as UnansweredLoginShare
        // write their fields into this request.
        LoginShares.Send(request);
        NetWorkManager.Instance.Send<GoodsSynInitSubData>(
            NetMessageId.PLAYER_GOODS_GOBAL, request, Receive, new SendOptions { AlertOnFailure = false });
    }

    private static void Receive(NetReply<GoodsSynInitSubData> reply)
    {
        // A refusal is an answer too and is handled below. Only a reply that is neither accepted
        // nor refused ends here, before GoodsSynced is raised.
        if (!reply.IsOk && !reply.IsRefused)
        {
            ShowError(NoReply);
            return;
        }

        if (reply.IsOk) Accept(reply.Data);
        else if (reply.Code == AccountCode.StaleLogin) KeepAccountSDKDataManagerNew.Instance?.ConflictDataAlert(true);
        else ShowError(reply.Code);

        CurrencyVerificationManager.Instance.GoodsSynced.Raise(RemoteCallBackState.SUCCESS);
    }

    private static void ShowError(int code)
    {
        // An error that arrives while the dialog is open is dropped, so dialogs do not pile up.
        if (!UIManager.Instance.IsOpenPanel(GameState.NetErrorDialog))
            UIManager.Instance.ShowUIWithInputData(GameState.NetErrorDialog, UIGroup.FIRST, code);
    }

    private static void Accept(GoodsSynInitSubData state)
    {
        Try(() => OverallActivityManager.Instance.RequestActivityOpenStateData(false));
        // The state of another user must not overwrite this player's goods and levels. The
        // activity request above and the advertising settings below do not depend on this check.
        if (state.userId == IdList.Number(UserDataManager.Instance.GetUserId()))
        {
            AdoptProgress(state);
            Try(() => InterruptedFinish.Complete());
            Player.InitDataFinishEnterGame();
            AdoptFeatures(state);
        }
        else
        {
            ShowError(OtherUser);
        }

        foreach (var setting in state.strConfigList.Where(setting => setting.id == AttributionSetting))
            Try(() => AdUserManager.Instance.CheckConversionData(setting.value));
        Try(() => AdUserManager.Instance.ChangeIaaToNotIaa());
    }

    private static void AdoptProgress(GoodsSynInitSubData state)
    {
        // Cleared before the server's counts are set, so that a type missing from its list does
        // not keep the count of the device.
        Player.ClearGoods();
        foreach (var count in state.initResourceBodyList) Try(() => Player.SetGoods((GoodsType)count.type, count.values, LoginScene));
        Try(() => VipDataManager.Instance.CorrectDates(state.monthExpireTimestamp));
        Try(() => VipDataManager.Instance.TryUpdateCnMonthCardEndTime(state.monthExpireTimestamp));
        Try(() => AdoptCharacters(state.charactorList));
        foreach (var level in state.levelList) Try(() => Player.SetUnlockState((PuzzleName)level.id, level.IsUnlocked(), true));
        Try(() => SecondWorldManager.Instance.SetGardenAddition(state.treeRateList));
        Try(() => SecondWorldManager.Instance.SetGardenLevel(state.treeLevelList));
        AntiCheatingManager.Instance.ServerCheatCode = state.cheat;
    }

    private static void AdoptCharacters(List<CharactorSynData> records)
    {
        var characters = CharacterDataManager.Instance;
        // Open characters are cleared first, so one without a record stays cleared. Records with
        // an unknown id are skipped. The recount and the reported property follow, as they have to
        // see the new state.
        foreach (var character in characters.AllCharacterDatas.Where(character => character.IsOpen())) character.ClearSimpleData();
        foreach (var record in records) characters.GetCharacterDataById(record.id)?.SetSimpleData(record);
        AchievementRecount.Characters();
        ThinkingMgr.Instance.DispatchUserProperties(ThinkingPropertyKey.asset_role, characters.UnlockedCharacterCount);
    }

    private static void AdoptFeatures(GoodsSynInitSubData state)
    {
        Try(() => FortuneManager.Instance.OnPlayerDataLoadFinish());
        Try(() => CharacterGuideManager.Instance.Init());
        // Cleared before the update, so that pets missing from the server's list do not linger.
        Try(() => PetDataManager.Instance.ClearSimplePetDatas());
        Try(() => PetDataManager.Instance.UpdatePetDataFromServer(state.petList));
        if (PetHomeManager.Instance.IsFunctionUnlock()) Try(() => PetHomeManager.Instance.LoadDataFromServer());

        // A negative value leaves the present setting as it is.
        if (state.closeShare >= 0) Try(() => OtherPlayerDataManager.Instance.SetCloseShareState(state.closeShare));
        Try(() => AdUserManager.Instance.UpdateDataFromServer(state.laaConfigList));
        Try(() => AdsMgr.Instance.UpdateInterstitialShowCfgDatas(state.interstitialConfigList));
        Try(() => LoginShares.Receive(state));
    }
}
