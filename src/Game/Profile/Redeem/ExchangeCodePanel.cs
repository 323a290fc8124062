/*
 * Checks a typed gift code, sends it to the server and turns the reply into unlocked levels, a
 * toast or a dialog. An empty code or one with a refused word is stopped before the request. On
 * success the gift is raised through Me.CodeExchanged, which SettingPanel listens to and shows as
 * rewards, and this panel closes.
 */
using Brenvale.Engine;
using Brenvale.Protocol;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Redeems a gift code; the settings screen behind it shows the gift.</summary>
public sealed class ExchangeCodePanel : Component
{
    private const int LevelReward = 2;

    public InputField ExchangeCodeInput = null!;

    public void OnClickYesBtnCallBack()
    {
        var code = ExchangeCodeInput.Text;
        if (code == "") Toast(TextId.RedeemInvalid);
        else if (SensitiveWordManager.Instance.IsContainSensitiveWord(code)) Tell(TextId.WordsRefused);
        else Send(code);
    }

    public void OnClickNoBtnCallBack() => Panels.HideUI(GameState.ExchangeCodePanel);

    protected override void OnStart() => ExchangeCodeInput.AcceptOneWord();

    /// <summary>
    /// Null means that the code itself was not refused for a known reason, and OnReply then offers
    /// a retry instead of an explanation.
    /// </summary>
    private static int? ReasonOf(int code) => code switch
    {
        RedeemRefusal.Unknown => TextId.RedeemInvalid,
        RedeemRefusal.Used or RedeemRefusal.SimilarUsed => TextId.RedeemReceivedAlready,
        RedeemRefusal.UsedUp => TextId.RedeemUsed,
        RedeemRefusal.Expired => TextId.RedeemExpired,
        RedeemRefusal.ForOthers => TextId.RedeemNotForYou,
        _ => null,
    };

    /// <summary>
    /// The general failure alert is off because OnReply words the failures itself. The alert for a
    /// missing network is on, which is why OnReply stays silent for NoNetwork.
    /// </summary>
    private void Send(string code) => NetWorkManager.Instance.Send<ExchangeCodeResData>(
        NetMessageId.COMMON_EXCHANGE_CODE, new ExchangeCodeReq { codeKey = code }, OnReply,
        new() { AlertOnFailure = false, AlertWithoutNetwork = true });

    private void OnReply(NetReply<ExchangeCodeResData> reply)
    {
        if (reply.IsOk)
        {
            // A level reward with a typeIdToId of 1 or more is not unlocked here; SettingPanel
            // shows that id as the new item.
            foreach (var level in reply.Data.rewardList.Where(reward => reward is { rewardType: LevelReward, typeIdToId: < 1 }))
                Me.SetUnlockState((PuzzleName)level.typeId, 1);
            Me.CodeExchanged.Raise(new ExchangeCodeRes { data = reply.Data });
            Toast(TextId.RedeemEnjoy);
            OnClickNoBtnCallBack();
        }
        else if (ReasonOf(reply.Code) is { } reason)
            Tell(reason, OnClickNoBtnCallBack);
        else if (reply.Failure != NetFailure.NoNetwork)
            RequestDialogs.AskToRetry(TextId.NoConnection, reply.SendAgain);
    }
}
