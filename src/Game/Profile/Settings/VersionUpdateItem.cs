using Brenvale.Engine;
using Brenvale.Game.Kits;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>The row of the settings that leads to an announced update, also after it was postponed.</summary>
public sealed class VersionUpdateItem : Component
{
    private static string ChannelPage =>
        CNChannelTools.Instance.getChannelName() == "tornel" ? HttpUrlConfig.UpdateVersionTornelUrl : HttpUrlConfig.UpdateVersionUrl;

    public void OnGoBtnClick() => OpenUpdatePage();

    internal static void OpenUpdatePage()
    {
        if (RequireNetwork()) HttpUrlConfig.OpenURL(GameManager.Instance?.GetUpdateVersionUrl() is { Length: > 0 } url ? url : ChannelPage);
    }

    protected override void OnStart() => Owner.SetActive(GameManager.Instance?.GetNewUpdateState() == true);
}
