/*
 * Copies four stored times and a switch into the input fields at the start, and writes them back
 * only when the screen is closed through its button. Until then edits live in the fields alone.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>A developer's screen: trial values for the times of the grades and the preview, kept on this device.</summary>
public sealed class CombosTestConfigPanel : Component
{
    private static readonly StoredBool isLocal = new("localFlagIsOn", KeyStore.Device);

    public InputField ExcellentInputField = null!;
    public InputField PerfectInputField = null!;
    public InputField GreatInputField = null!;
    public InputField PreviewInputField = null!;
    public Toggle LocalToggle = null!;

    /// <summary>
    /// Loading and saving both walk this list, which keeps each key with its field. It is built
    /// anew at each access, but the values stay in the device's store.
    /// </summary>
    private (StoredFloat Time, InputField Field)[] Fields =>
    [
        (new("excellentInputFieldTime", KeyStore.Device), ExcellentInputField),
        (new("perfectInputFieldTime", KeyStore.Device), PerfectInputField),
        (new("greatInputFieldTime", KeyStore.Device), GreatInputField),
        (new("previewInputFieldTime", KeyStore.Device), PreviewInputField),
    ];

    protected override void OnStart()
    {
        // Written and parsed with the invariant culture, so that 0.5 reads back the same under any
        // device language.
        foreach (var (time, field) in Fields) field.Text = time.Value.ToString(CultureInfo.InvariantCulture);
        LocalToggle.IsOn = isLocal.Value;
    }

    /// <summary>What is not a number keeps its stored value.</summary>
    private void OnCloseBtnCallBack()
    {
        foreach (var (time, field) in Fields)
        {
            if (float.TryParse(field.Text, CultureInfo.InvariantCulture, out var seconds)) time.Value = seconds;
        }

        isLocal.Value = LocalToggle.IsOn;
        HomeUi.Close(GameState.CombosTestConfigPanel);
    }
}
