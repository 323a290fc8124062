/*
 * Init and ResetDataFromServer have empty bodies, so calling either one changes no state.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The welfare activity.</summary>
public sealed class WelfareManager : Singleton<WelfareManager>
{
    [Pending("activities")]
    public void Init()
    {
    }

    [Pending("activities")]
    public void ResetDataFromServer()
    {
    }
}
