/*
 * Provides a singleton for sign-in whose two methods are marked pending and do nothing when
 * called.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The daily sign-in rewards.</summary>
public sealed class SignManager : InnerSingleton<SignManager>
{
    [Pending("sign-in")]
    public void Init()
    {
    }

    [Pending("sign-in")]
    public void ResetDataFromServer()
    {
    }
}
