using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Keeps the server's record of the player's pet home and asks for its changes. Every reply replaces the whole record.</summary>
public sealed partial class PetHomeManager : KeptSingleton<PetHomeManager>, IKeepsPanels
{
    private readonly AccountLocal<PetHomeConfigResData?> record = new();

    public event Action<NetReply<PetHomeConfigResData>>? OnPetHomeGlobalResDataAction;

    public List<GameState> currentShowGameStates { get; } = [];

    /// <summary>Null until the server has answered.</summary>
    public PetHomeConfigResData? GetGlobalConfigData() => record.Value;

    /// <summary>Fetches the home in the background.</summary>
    public void LoadDataFromServer() => RequestGetGlobalData(isShowLoading: false);

    /// <param name="isNewGuide">Set by the island's first guide, which gives a newcomer a pet.</param>
    /// <param name="isMainUi">Set by the island's own screen.</param>
    public void RequestGetGlobalData(bool isNewGuide = false, bool isShowLoading = true, bool isMainUi = false) => Send(
        NetMessageId.PETHOME_CONFIG_DATA,
        new PetHomeConfigReq { status = isNewGuide ? 1 : 0, mainUi = isMainUi ? 1 : 0 },
        reply => OnPetHomeGlobalResDataAction.Raise(reply),
        isShowLoading);

    /// <summary>Sends a message whose reply carries the home. The panels that listen tell of failures.</summary>
    private void Send(int message, object request, Action<NetReply<PetHomeConfigResData>> then, bool isShowLoading = true) =>
        NetWorkManager.Instance.Send<PetHomeConfigResData>(message, request, reply =>
        {
            if (reply.IsOk) Adopt(reply.Data);
            then(reply);
        }, new() { ShowLoading = isShowLoading, AlertOnFailure = false });

    internal void Adopt(PetHomeConfigResData home)
    {
        record.Value = home;
        var player = PlayerDataManager.Instance;
        player.SetGoods(GoodsType.PetHomeToken, home.homeToken);
        foreach (var item in home.changeItemList) player.SetGoods((GoodsType)item.itemId, item.itemNum);
        PetDataManager.Instance.UpdatePetDataFromServer(home.petList);
        PetDataManager.Instance.UpdateAllPetPointDatas(home.petPointList);
        NotificationMgr.Instance.PostNotification(null, "On_PetHomeEnterFresh");
        SmallHouseManager.Instance.UpdateHouseBuildAndGroundState(home.roomModeList, home.roomGroundList);
    }
}
