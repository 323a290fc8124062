/*
 * Keeps a copy of the channel's configuration text in the device settings. Init first reads the
 * copy of an earlier run, then asks the kit to pull, and a timer looks twice for what came. New
 * text goes to the settings only, so the fields hold the same values for the whole run.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Network;

/// <summary>Data of the release channel, which the maker's kit fetches. What it fetches now counts from the next start on.</summary>
public sealed class ThirdPartDataManager : InnerSingleton<ThirdPartDataManager>
{
    private const string KarsenDatKey = "KarsenDataKay";
    private const float SecondsBetweenLooks = 3;
    private const int Looks = 2;
    private string KarsenDataValue = "";
    private Dictionary<string, object?>? karsenData;

    public void Init()
    {
        KarsenDataValue = App.Current.Get<Settings>().GetText(KarsenDatKey);
        karsenData = Json.ReadMap(KarsenDataValue);
        Pull();

        var looks = 0;
        var timer = new MonoTimer(SecondsBetweenLooks, repeat: true) { FireElapsedOnStop = false };
        timer.Elapsed.Add(() =>
        {
            Pull();
            KeepWhatCame();
            // Looks come about 3 and 6 seconds after the start; the second makes the count 2 and
            // ends the timer.
            if (++looks == Looks) timer.Stop();
        });
        timer.Start();
    }

    /// <summary>Whether the Chinese edition sells for money.</summary>
    public bool IsEnablePayInCN() => true;

    private static void Pull() => PellixUtils.Instance.PullCloudConfigData(LanguageManager.Instance.CurrentLanguageType.ToString());

    private void KeepWhatCame()
    {
        var text = PellixUtils.Instance.getStringValue(2, "section_cloud_cnconfig", KarsenDatKey, "");
        // Empty text means that nothing came, and must not overwrite the good copy.
        if (text != "" && text != KarsenDataValue) App.Current.Get<Settings>().Set(KarsenDatKey, text);
    }
}
