using Brenvale.Engine;
using Brenvale.Game.Network;

namespace Brenvale.Game.Profile;

/// <summary>A button that opens one of the game's community pages, or its update page, in the browser.</summary>
public sealed class CommunityItem : Component
{
    public void OpenDiscord() => HttpUrlConfig.OpenURL(HttpUrlConfig.DiscordUrl);

    public void OpenFaceBook() => HttpUrlConfig.OpenURL(HttpUrlConfig.FaceBookUrl);

    public void OpenWeibo() => HttpUrlConfig.OpenURL(HttpUrlConfig.WeiboUrl);
}
