using Brenvale.Game.Framework;

namespace Brenvale.Game.SecondWorld;

/// <summary>The second world.</summary>
[Pending("second world")]
public sealed class SecondWorldManager : InnerSingleton<SecondWorldManager>
{
    public bool IsSecondWorldCity(int city) => false;

    /// <summary>Which city of the second world it is, from 1; 0 for others.</summary>
    public int GetIdByCityId(int city) => 0;

    public void RecordExceptionLevelData(bool isTurntable)
    {
    }

    public void ClearExceptionLevelData(bool isTurntable, int levelId)
    {
    }
}
