using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Asks whether the player consents to tracking. The game waits for the answer.</summary>
[ObjectName("PellixGDPRUtils")]
public sealed class PellixGDPRUtils : KitBridge<PellixGDPRUtils>
{
    private static readonly AppLocal<Signal<bool>> answered = new(() => new());

    /// <summary>Raised with the answer.</summary>
    public static Signal<bool> onGDPRAgreeEvent => answered.Value;

    protected override string ClassName => "com.pellix.policy.gdpr.GDPRController";

    public static void Initialize() => _ = Instance;

    /// <summary>The kit asks, or remembers, and answers to the scene object of that name by <see cref="onGDPRAgree"/>.</summary>
    public void showGDPRDialog(string msgReceiverName) => Kit?.Call("showGDPRDialog", Activity, msgReceiverName);

    public void setDebug(bool isDebug) => Kit?.Call("setDebug", isDebug);

    public bool checkIsGDPREnforcedCountry() => Kit?.Call<bool>("checkIsGDPREnforcedCountry") == true;

    public bool checkIfGDPRAgreedPolicyUpdates() => Kit?.Call<bool>("checkIfGDPRAgreedPolicyUpdates") == true;

    public bool checkIfGDPRAgreedAdStayInformed() => Kit?.Call<bool>("checkIfGDPRAgreedAdStayInformed") == true;

    public void setGDPRAgreedAdStayInformed(bool isAgreed) => Kit?.Call("setGDPRAgreedAdStayInformed", isAgreed);

    /// <summary>Another service would ask by itself; it is not in use.</summary>
    public bool IsGooglePrivacyOptionsRequired() => false;

    public void ShowGooglePrivacyOptionDialog()
    {
    }

    public void ShowGoogleGdprDialog()
    {
    }

    /// <summary>Called by the kit. An invalid answer counts as a refusal, so that the game starts.</summary>
    public void onGDPRAgree(string text)
    {
        Log.Info("onGDPRAgree " + text);
        answered.Value.Raise(bool.TryParse(text, out var isAgreed) && isAgreed);
    }

    /// <summary>Called by the kit.</summary>
    public void doReport(string jsonData) => Log.Info("doReport " + jsonData);
}
