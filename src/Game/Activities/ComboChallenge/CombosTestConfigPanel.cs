using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>A developer's screen: trial values for the times of the grades and the preview, kept on this device.</summary>
public sealed class CombosTestConfigPanel : Component
{
    private static readonly StoredBool isLocal = new("localFlagIsOn", KeyStore.Device);

    public InputField excellentInputField = null!;
    public InputField perfectInputField = null!;
    public InputField greatInputField = null!;
    public InputField previewInputField = null!;
    public Toggle localToggle = null!;

    private (StoredFloat Time, InputField Field)[] Fields =>
    [
        (new("excellentInputFieldTime", KeyStore.Device), excellentInputField),
        (new("perfectInputFieldTime", KeyStore.Device), perfectInputField),
        (new("greatInputFieldTime", KeyStore.Device), greatInputField),
        (new("previewInputFieldTime", KeyStore.Device), previewInputField),
    ];

    protected override void OnStart()
    {
        foreach (var (time, field) in Fields) field.Text = time.Value.ToString(CultureInfo.InvariantCulture);
        localToggle.IsOn = isLocal.Value;
    }

    /// <summary>What is not a number keeps its stored value.</summary>
    private void OnCloseBtnCallBack()
    {
        foreach (var (time, field) in Fields)
        {
            if (float.TryParse(field.Text, CultureInfo.InvariantCulture, out var seconds)) time.Value = seconds;
        }

        isLocal.Value = localToggle.IsOn;
        HomeUi.Close(GameState.CombosTestConfigPanel);
    }
}
