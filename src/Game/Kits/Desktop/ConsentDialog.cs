using Brenvale.Engine;
using Brenvale.Game.Network;

namespace Brenvale.Game.Kits;

/// <summary>Asks whether the player consents to tracking. Only an answer closes it.</summary>
public sealed class ConsentDialog : Component
{
    private Action<bool> answer = null!;

    public static void Show(Action<bool> answer) =>
        Resources.Load<SceneObject>("prefab/UI/Kits/ConsentDialog")!.Copy().Get<ConsentDialog>()!.answer = answer;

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
