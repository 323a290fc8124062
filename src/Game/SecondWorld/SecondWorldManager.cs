using Brenvale.Game.Framework;

namespace Brenvale.Game.SecondWorld;

/// <summary>The second world.</summary>
public sealed class SecondWorldManager : InnerSingleton<SecondWorldManager>
{
    [Pending("second world")]
    public bool IsSecondWorldCity(int city) => false;

    /// <summary>Which city of the second world it is, from 1; 0 for others.</summary>
    [Pending("second world")]
    public int GetIdByCityId(int city) => 0;

    public void RecordExceptionLevelData(bool isTurntable)
    {
    }

    public void ClearExceptionLevelData(bool isTurntable, int levelId)
    {
    }
}
