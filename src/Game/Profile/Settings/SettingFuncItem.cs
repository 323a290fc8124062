/*
 * Draws one settings row and runs its action. The row finds its type from its object's name and
 * leaves the rules to SettingEntries. SettingPanel refreshes all rows together, and a click
 * refreshes its own row again.
 */
using Brenvale.Engine;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>One row of the settings; the name of its object says which.</summary>
public sealed class SettingFuncItem : Component
{
    public Text TitleText = null!;
    public Text ValueText = null!;
    public SceneObject? SwitchOn;

    /// <summary>
    /// Parse throws if the name is not an entry of SettingFuncType, so renaming an object in the
    /// template or an enum member breaks the row.
    /// </summary>
    public SettingFuncType FuncType => Enum.Parse<SettingFuncType>(Owner.Name);

    public void OnClickHandler()
    {
        SettingEntries.ActionOf(FuncType)?.Invoke();
        // Run right after the action, so a switch shows its new state at once.
        RefreshContent();
    }

    public void RefreshContent()
    {
        // Rows without a switch leave SwitchOn empty and skip this step.
        if (SwitchOn != null)
        {
            SwitchOn.SetActive(SettingEntries.IsOn(FuncType));
            ValueText.Text = Texts.Get(SwitchOn.ActiveSelf ? TextId.SettingsOn : TextId.SettingsOff);
        }

        if (FuncType == SettingFuncType.UserId) ValueText.Text = MyId;
        if (FuncType == SettingFuncType.VersionInfo)
            TitleText.Text = Texts.Get(TextId.SettingsVersion) + App.Current.Get<Device>().AppVersion;
        if (FuncType == SettingFuncType.BindAccount)
            TitleText.Text = Texts.Get(SettingEntries.IsPhoneBound ? TextId.SettingsBound : TextId.SettingsBind);
    }
}
