using Brenvale.Game.Framework;

namespace Brenvale.Game.Kits;

/// <summary>Limits how long minors play.</summary>
[Pending("kits")]
public sealed class AntiAddictionManager : InnerSingleton<AntiAddictionManager>
{
    public void Init()
    {
    }

    /// <summary>Keeps minors out at the hours that are not for them.</summary>
    public void RestrictCheck()
    {
    }

    public void Login()
    {
    }

    public void LogoutAndClearData()
    {
    }
}
