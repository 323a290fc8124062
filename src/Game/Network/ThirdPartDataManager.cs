using Brenvale.Game.Framework;

namespace Brenvale.Game.Network;

/// <summary>Data of the release channel.</summary>
[Pending("network")]
public sealed class ThirdPartDataManager : InnerSingleton<ThirdPartDataManager>
{
    public void Init()
    {
    }
}
