using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Stands in for the kit that asks for the player's consent: asks once, and answers the same at every later start.</summary>
internal sealed class DesktopConsent
{
    private const string Known = "Kits.Consent";

    /// <summary>The answer that the player has given; null before.</summary>
    public static bool? Answer
    {
        get => bool.TryParse(Store.GetText(Known), out var isAgreed) ? isAgreed : null;
        set
        {
            Store.Set(Known, value.ToString()!);
            Store.Save();
        }
    }

    private static Settings Store => App.Current.Get<Settings>();

    public void showGDPRDialog(object activity, string msgReceiverName)
    {
        if (Answer is { } known) Tell(msgReceiverName, known);
        else ConsentDialog.Show(isAgreed => Tell(msgReceiverName, isAgreed));
    }

    public void setDebug(bool isDebug)
    {
    }

    /// <summary>Everybody is asked, wherever they live.</summary>
    public bool checkIsGDPREnforcedCountry() => true;

    public bool checkIfGDPRAgreedPolicyUpdates() => Answer == true;

    public bool checkIfGDPRAgreedAdStayInformed() => Answer == true;

    public void setGDPRAgreedAdStayInformed(bool isAgreed) => Answer = isAgreed;

    private static void Tell(string receiver, bool isAgreed)
    {
        Answer = isAgreed;
        KitAnswer.Send(receiver, nameof(PellixGDPRUtils.onGDPRAgree), isAgreed ? "true" : "false");
    }
}
