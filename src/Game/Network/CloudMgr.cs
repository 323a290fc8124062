using System.Collections;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Network;

/// <summary>Switches that can be changed from afar.</summary>
[Pending("network")]
public sealed class CloudMgr : InnerSingleton<CloudMgr>
{
    public bool GetBoolValue(string key, bool defaultValue) => defaultValue;

    public IEnumerator LoadCloudData()
    {
        yield break;
    }
}
