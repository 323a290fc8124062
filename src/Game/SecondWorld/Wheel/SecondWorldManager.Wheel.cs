using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The wheel that the player has won and not finished; there is one at the most.</summary>
public sealed partial class SecondWorldManager
{
    private static readonly GoodsScenes wheelScenes = new(Coins: 34, Diamonds: 29, Tips: 33);

    /// <summary>Without slots when there is no wheel.</summary>
    public TurntableState Wheel { get; private set; } = new();

    /// <summary>The last result brought a wheel. Who shows it clears this.</summary>
    public bool CanShowTurnTable { get; set; }

    /// <summary>Shows the unfinished wheel; false when there is none.</summary>
    public bool ShowSecondWorldTurnTable()
    {
        if (Wheel.turntableData.Count == 0 || UIManager.Instance.IsOpenPanel(GameState.SecondWorldTurnTablePanel)) return false;
        UIManager.Instance.ShowUIWithInputData(GameState.SecondWorldTurnTablePanel, UIGroup.SECOND, new SecondWorldTurntable());
        return true;
    }

    internal void SendTurntableDataReceiveReq(ReqTurntableDataReceive request, Action<NetReply<TurntableDataReceive>> onReply) =>
        NetWorkManager.Instance.Send<TurntableDataReceive>(NetMessageId.WORLD2_TURNTABLE_DATARECEIVE, request, reply =>
        {
            if (reply.IsOk)
            {
                if (Wheel.buttonType == TurntableButton.PaidOrVideo) Report(Subject.Wheel, wheelVideo.Value, Stage.Spun);
                KeepWheel(reply.Data);
            }

            onReply(reply);
        }, Quiet with { AlertOnFailure = true, Scenes = wheelScenes });

    internal void SendDeleteTurntableDataReq(Action<NetReply> onReply) =>
        NetWorkManager.Instance.Send(NetMessageId.WORLD2_DELETE_TURNTABLE, new { }, reply =>
        {
            if (reply.IsOk) Wheel = new();
            onReply(reply);
        }, Quiet);

    private void TakeWheel(ChallengeLevelData result)
    {
        CanShowTurnTable = result.turntableData.Count > 0;
        if (CanShowTurnTable) KeepWheel(result);
    }

    /// <summary>A wheel without a slot that could still be won is over.</summary>
    private void KeepWheel(TurntableState state) =>
        Wheel = state.buttonType != TurntableButton.None && state.turntableData.Exists(slot => slot.isReceive != 1) ? state : new();
}
