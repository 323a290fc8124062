using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Stands in for the mobile platform's classes. Every host starts it before the game.</summary>
public sealed class DesktopKits : AppPart
{
    private readonly DesktopActivity activity = new();

    /// <summary>Signs the player in to one of the social accounts that the server knows as test identities.</summary>
    public void SignIn(string testAccount) => activity.SignIn(testAccount);

    protected override void OnStart() => App.Get<JavaBridge>().Register(PlatformActivity.PlayerClass, new DesktopPlayer(activity));
}
