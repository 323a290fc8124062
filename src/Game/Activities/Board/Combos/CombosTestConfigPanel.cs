/*
 * Loads four times and a switch from the device's settings into input fields, and writes them back
 * when the panel is closed. There is no separate save button, so closing is what stores the
 * values. Fields pairs each key with its input, and both loading and saving go through it.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Board;

/// <summary>A developer's screen: trial values for the times of the grades and the preview, kept on this device.</summary>
public sealed class CombosTestConfigPanel : Component
{
    private const string LocalKey = "localFlagIsOn";

    public InputField excellentInputField = null!;
    public InputField perfectInputField = null!;
    public InputField greatInputField = null!;
    public InputField previewInputField = null!;
    public Toggle localToggle = null!;

    private static Settings Store => App.Current.Get<Settings>();

    /// <summary>
    /// A new time needs only a pair here to be loaded and saved.
    /// </summary>
    private (string Key, InputField Field)[] Fields =>
    [
        ("excellentInputFieldTime", excellentInputField), ("perfectInputFieldTime", perfectInputField),
        ("greatInputFieldTime", greatInputField), ("previewInputFieldTime", previewInputField),
    ];

    protected override void OnStart()
    {
        // Text is written and read in the invariant culture, so 1.5 survives the round trip
        // whatever the device's language.
        foreach (var (key, field) in Fields)
            field.Text = Store.GetFloat(key).ToString(CultureInfo.InvariantCulture);
        localToggle.IsOn = Store.GetInt(LocalKey) == 1;
    }

    /// <summary>What is not a number keeps its stored value.</summary>
    private void OnCloseBtnCallBack()
    {
        foreach (var (key, field) in Fields)
        {
            // The comma is a group separator in this culture: 1.5 is stored as 1.5, but 1,5 as 15.
            if (float.TryParse(field.Text, CultureInfo.InvariantCulture, out var seconds)) Store.Set(key, seconds);
        }

        // The switch is kept as 1 or 0, and OnStart takes anything but 1 as off.
        Store.Set(LocalKey, localToggle.IsOn ? 1 : 0);
        HomeUi.Close(GameState.CombosTestConfigPanel);
    }
}
