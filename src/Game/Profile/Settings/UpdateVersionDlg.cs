using Brenvale.Engine;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Offers a newer version. The game runs nothing that it downloaded: yes opens the update's page in the browser.</summary>
public sealed class UpdateVersionDlg : Component
{
    public SceneObject ForcedText = null!;
    public SceneObject OptionalText = null!;
    public Text NoTextObj = null!;
    public BackButton NoBtn = null!;

    private static bool IsForced => GameManager.Instance?.IsForceUpdate == true;

    public void OnSureUpdateBtnCallBack() => VersionUpdateItem.OpenUpdatePage();

    public void OnCloseBtnCallBack()
    {
        Panels.HideUI(GameState.UpdateVersionDlg);
        if (IsForced) App.Current.Quit();
        else GameManager.PostponeUpdate();
    }

    protected override void OnStart()
    {
        ForcedText.SetActive(IsForced);
        OptionalText.SetActive(!IsForced);
        NoBtn.Enabled = !IsForced;
        if (IsForced) NoTextObj.Text = Texts.Get(TextId.AccountQuit);
    }
}
