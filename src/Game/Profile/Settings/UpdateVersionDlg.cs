using Brenvale.Engine;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Offers a newer version. The game runs nothing that it downloaded: yes opens the update's page in the browser.</summary>
public sealed class UpdateVersionDlg : Component
{
    public SceneObject Describle1 = null!;
    public SceneObject Describle3 = null!;
    public Text noTextObj = null!;
    public BackButton NoBtn = null!;

    private static bool IsForced => GameManager.Instance?.isForceUpdate == true;

    public void OnSureUpdateBtnCallBack() => VersionUpdateItem.OpenUpdatePage();

    public void OnCloseBtnCallBack()
    {
        Panels.HideUI(GameState.UpdateVersionDlg);
        if (IsForced) App.Current.Quit();
        else GameManager.PostponeUpdate();
    }

    protected override void OnStart()
    {
        Describle1.SetActive(IsForced);
        Describle3.SetActive(!IsForced);
        NoBtn.Enabled = !IsForced;
        if (IsForced) noTextObj.Text = Texts.Get(TextId.AccountQuit);
    }
}
