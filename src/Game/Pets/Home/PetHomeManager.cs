using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>
/// Keeps the server's record of the player's pet home and asks for its changes. Replies about the pets replace the whole record, others
/// the part that they are about.
/// </summary>
public sealed partial class PetHomeManager : KeptSingleton<PetHomeManager>, IKeepsPanels
{
    private readonly AccountLocal<PetHomeConfigResData?> record = new();
    private PetHomeConfigResData? visited;

    public Signal<NetReply<PetHomeConfigResData>> HomeAnswered { get; } = new();

    /// <summary>Raised after the server has told anything new of the player's home.</summary>
    public Signal Changed { get; } = new();

    public List<GameState> CurrentShowGameStates { get; } = [];

    /// <summary>The home in the scene: that of a visited player, or the player's own.</summary>
    public PetHomeConfigResData? Shown => visited ?? record.Value;

    /// <summary>The player's own home; null until the server has answered.</summary>
    public PetHomeConfigResData? GetGlobalConfigData() => record.Value;

    /// <summary>Fetches the home in the background.</summary>
    public void LoadDataFromServer() => RequestGetGlobalData(isShowLoading: false);

    /// <param name="isNewGuide">Set by the island's first guide, which gives a newcomer a pet.</param>
    /// <param name="isMainUi">Set by the island's own screen.</param>
    public void RequestGetGlobalData(bool isNewGuide = false, bool isShowLoading = true, bool isMainUi = false) => Send(
        NetMessageId.PETHOME_CONFIG_DATA,
        new PetHomeConfigReq { status = isNewGuide ? 1 : 0, mainUi = isMainUi ? 1 : 0 },
        reply => HomeAnswered.Raise(reply),
        isShowLoading);

    /// <summary>1 when visitors are led to the home.</summary>
    public int GetPetHomeLookFlag() => record.Value?.lookHome ?? 0;

    /// <param name="lookFlag">1 leads visitors to the home, 0 to the player's world.</param>
    public void RequestPetHomeSetting(int lookFlag, Action<NetReply<LookHomeData>> then) =>
        Change<LookHomeData>(NetMessageId.PETHOME_SET_LOOKHOME, new LookHomeData(lookFlag), reply =>
        {
            if (reply.IsOk) OtherPlayerDataManager.Instance.SetHomeLookFlag(reply.Data.lookHome);
            then(reply);
        }, (home, set) => home.lookHome = set.lookHome);

    /// <summary>Prepares the visit to somebody's home, or the look at the own one as visitors see it.</summary>
    public void SetPetHomeData(PetHomeConfigResData? home, bool isFromOtherPlayer) => visited = isFromOtherPlayer ? home : null;

    public void RestoreOwnData() => visited = null;

    internal void Adopt(PetHomeConfigResData home)
    {
        record.Value = home;
        PlayerDataManager.Instance.SetGoods(GoodsType.PetHomeToken, home.homeToken);
        ThinkingMgr.Instance.DispatchUserProperties(ThinkingPropertyKey.asset_smile, home.homeToken);
        PetDataManager.Instance.UpdatePetDataFromServer(home.petList);
        if (home.charactorList.Count > 0) CharacterDataManager.Instance.UpdateBaseAttriInfo(home.charactorList);
        if (home.decorateRes.myDecorateList.Count > 0) AdoptDecorations(home, home.decorateRes);
        SmallHouseManager.Instance.UpdateHouseBuildAndGroundState(home.roomModeList, home.roomGroundList);
        ReportFurniture();
        WaitForBox();
        TellChange();
    }

    /// <summary>Sends a message whose reply carries the home. The panels that listen tell of failures.</summary>
    private void Send(int message, object request, Action<NetReply<PetHomeConfigResData>> then, bool isShowLoading = true) =>
        NetWorkManager.Instance.Send<PetHomeConfigResData>(message, request, reply =>
        {
            if (reply.Data is { } home) Adopt(home);
            then(reply);
            if (reply.IsOk) TryShowUpLevelPanel(reply.Data);
        }, new() { ShowLoading = isShowLoading, AlertOnFailure = false });

    /// <summary>
    /// Sends a message whose reply carries a part of the home, also when it refuses. Without an answer the player is asked to try again.
    /// </summary>
    /// <param name="then">Tells the player of a refusal.</param>
    private void Change<T>(int message, object request, Action<NetReply<T>> then, Action<PetHomeConfigResData, T> adopt)
        where T : class =>
        NetWorkManager.Instance.Send<T>(message, request, reply =>
        {
            if (reply.Data is { } data && record.Value is { } home)
            {
                adopt(home, data);
                TellChange();
            }

            then(reply);
        }, new() { OfferRetry = true });

    private void TellChange()
    {
        PetDataManager.Instance.UpdateAllPetPointDatas(GetAllPetPoints());
        ShowHome();
        Changed.Raise();
    }
}
