using Brenvale.Engine;

namespace Brenvale.Game.Profile;

/// <summary>The buttons that open the game's community pages in the browser.</summary>
public sealed class CommunityItem : Component
{
    public void OpenDiscord() => HttpUrlConfig.OpenURL(HttpUrlConfig.DiscordUrl);

    public void OpenFaceBook() => HttpUrlConfig.OpenURL(HttpUrlConfig.FaceBookUrl);

    public void OpenWeibo() => HttpUrlConfig.OpenURL(HttpUrlConfig.WeiboUrl);
}
