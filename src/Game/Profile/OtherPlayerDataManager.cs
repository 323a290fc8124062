using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Protocol;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>
/// Holds the data of the one player whose card is viewed, the own or another, and carries the visit to that player's world.
/// </summary>
public sealed partial class OtherPlayerDataManager : KeptSingleton<OtherPlayerDataManager>, IKeepsPanels
{
    private OtherPlayerDataMsgData? record;
    private string userId = "";

    /// <summary>Whether the data loaded last is closed to other players.</summary>
    public bool IsCloseShare { get; private set; }

    public static string GetURL() => NetWorkManager.Instance.GlobalURL + OtherPlayerDataRequestKey.Path;

    public OtherPlayerDataMsgData? GetOtherPlayerDataMsgData() => record;

    public string GetUserId() => record is { userId: not "" } ? record.userId : userId;

    public bool IsFromMyself() => (record?.userId ?? "") == MyId;

    public bool IsDataFromOtherUser() => record is not null && !IsFromMyself();

    public bool IsUserInfoCloseShare() => IsCloseShare;

    public void SetCloseShareState(int closeShare) => IsCloseShare = closeShare == 1;

    /// <summary>Fetches the player's data and starts the visit; a failure offers to try again.</summary>
    public void RequestOtherPlayerInfo(string userId)
    {
        this.userId = userId;
        var request = WebRequest.Post(GetURL(), Json.Write(new OtherPlayerDataRequestKey(ProfileKeys.All, userId)));
        request.Headers["svrversion"] = $"{NetMessageData.ServerVersion}";
        Panels.ShowUI(GameState.Loading, UIGroup.SECOND);
        StartRoutine(PlainRequest.Send<OtherPlayerDataMsgData>(request, OnFetched));
    }

    public void RequestChangeUserInfoPublicState(int closeShare, Action<NetReply> onReply) =>
        NetWorkManager.Instance.Send<PlayerChangeInfoPublicStateData>(
            NetMessageId.CHANGE_USERINFO_PUBLIC_STATE, new PlayerChangeInfoPublicStateData(closeShare), reply =>
            {
                if (reply.IsOk) SetCloseShareState(reply.Data.closeShare);
                onReply(reply);
            }, new() { AlertOnFailure = false, AlertWithoutNetwork = true });

    internal void Adopt(OtherPlayerDataMsgData data)
    {
        record = data;
        if (data.closeShare >= 0) SetCloseShareState(data.closeShare);
    }

    private void OnFetched(MessageDataTemplate<OtherPlayerDataMsgData>? reply)
    {
        Panels.HideUI(GameState.Loading);
        if (reply is not { code: NetWorkErrorCode.OK, data: { } data })
        {
            RequestDialogs.AskToRetry(TextId.NoConnection, () => RequestOtherPlayerInfo(userId), GiveUp);
            return;
        }

        Adopt(data);
        if (enterType == EnterOtherWorldType.MySelf) Panels.HideUI(GameState.PetHomeSettingPanel);
        StartOtherPlayerWorld();
    }

    private void GiveUp()
    {
        // A character's screen and the pet home's close before they ask for the card, and leave their scene without a panel.
        if (WorldLoader.IsIn(StateName.CharactorShowState) && !Panels.IsOpenPanel(GameState.CharacterDetailsPanel)) CharacterUi.LeaveShow();
        else if (WorldLoader.IsIn(StateName.PetHomeState) && !Panels.IsOpenPanel(GameState.OtherPlayerWorldPanel))
            Panels.ShowUI(GameState.PetHomeOperatorUI);
        else ExitOtherPlayerScene();
    }
}
