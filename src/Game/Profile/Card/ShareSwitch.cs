using Brenvale.Engine;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>The switch that shows the own card to other players. It flips back when the server does not confirm.</summary>
public sealed class ShareSwitch : Component
{
    private Toggle Switch => Get<Toggle>()!;

    public void OnToggleValueChange(bool isOn)
    {
        if (isOn == Viewed.IsUserInfoCloseShare()) Viewed.RequestChangeUserInfoPublicState(isOn ? 0 : 1, OnReply);
    }

    protected override void OnStart() => Restore();

    private void OnReply(NetReply reply)
    {
        if (reply.IsOk) Toast(TextId.ProfileSaved);
        else if (reply.IsRefused) Tell(Texts.Failure(reply.Code), Restore);
        else if (reply.Failure == NetFailure.NoNetwork) Restore();
        else RequestDialogs.AskToRetry(TextId.NoConnection, reply.SendAgain, Restore);
    }

    private void Restore()
    {
        if (!IsDestroyed) Switch.IsOn = !Viewed.IsUserInfoCloseShare();
    }
}
