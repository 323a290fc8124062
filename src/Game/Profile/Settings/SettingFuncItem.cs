using Brenvale.Engine;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>One row of the settings; the name of its object says which.</summary>
public sealed class SettingFuncItem : Component
{
    public Text titleText = null!;
    public Text ValueText = null!;
    public SceneObject? SwitchOn;

    public SettingFuncType funcType => Enum.Parse<SettingFuncType>(Owner.Name);

    public void OnClickHandler()
    {
        SettingEntries.ActionOf(funcType)?.Invoke();
        RefreshContent();
    }

    public void RefreshContent()
    {
        if (SwitchOn != null)
        {
            SwitchOn.SetActive(SettingEntries.IsOn(funcType));
            ValueText.Text = Texts.Get(SwitchOn.ActiveSelf ? TextId.SettingsOn : TextId.SettingsOff);
        }

        if (funcType == SettingFuncType.UserId) ValueText.Text = MyId;
        if (funcType == SettingFuncType.VersionInfo)
            titleText.Text = Texts.Get(TextId.SettingsVersion) + App.Current.Get<Device>().AppVersion;
        if (funcType == SettingFuncType.BlindAccount)
            titleText.Text = Texts.Get(SettingEntries.IsPhoneBound ? TextId.SettingsBound : TextId.SettingsBind);
    }
}
