using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Asks whether the player consents to tracking. Only an answer closes it.</summary>
public sealed class ConsentDialog : Component
{
    private Action<bool> answer = null!;

    public Text PolicyLink = null!;

    private static Device Device => App.Current.Get<Device>();

    public static void Show(Action<bool> answer) =>
        Resources.Load<SceneObject>("prefab/UI/Kits/ConsentDialog")!.Copy().Get<ConsentDialog>()!.answer = answer;

    /// <summary>No other dialog can be shown yet, so the link itself tells the address that no browser could open.</summary>
    protected override void OnStart() =>
        this.Listen(Device.BrowserMissing, address => PolicyLink.Text = address);

    private void OnPolicy()
    {
        var isOverseas = CNChannelTools.Instance.IsHuaWeiOverSeas();
        HttpUrlConfig.OpenURL(isOverseas ? HttpUrlConfig.PrivacyPolicyUrl : HttpUrlConfig.PrivacyPolicyCNUrl);
    }

    private void OnAgree() => Close(true);

    private void OnRefuse() => Close(false);

    private void Close(bool isAgreed)
    {
        Owner.Destroy();
        answer(isAgreed);
    }
}
