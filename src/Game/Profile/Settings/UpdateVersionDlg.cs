using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Offers a newer version. The game runs nothing that it downloaded: yes opens the update's page in the browser.</summary>
public sealed class UpdateVersionDlg : Component
{
    public SceneObject Describle1 = null!;
    public SceneObject Describle3 = null!;

    private static bool IsForced => GameManager.Instance?.isForceUpdate == true;

    private static string UpdatePage =>
        CNChannelTools.Instance.getChannelName() == "tornel" ? HttpUrlConfig.UpdateVersionTornelUrl : HttpUrlConfig.UpdateVersionUrl;

    public void OnSureUpdateBtnCallBack()
    {
        if (RequireNetwork()) HttpUrlConfig.OpenURL(GameManager.Instance?.GetUpdateVersionUrl() is { Length: > 0 } url ? url : UpdatePage);
    }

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
    }
}
