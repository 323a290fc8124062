/*
 * Accepts reports and discards them, as every method body is empty.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Kits;

/// <summary>Reports milestones of the player to the attribution service.</summary>
[Pending("kits")]
public sealed class OstrelMgr : InnerSingleton<OstrelMgr>
{
    public void Init()
    {
    }

    public void SendDataSave(int loginType, int action, string userId)
    {
    }

    public void SendAfData(string afKey, string value)
    {
    }

    /// <summary>
    /// Only DayCount is required; a caller can name the one count it reports, and the rest arrive
    /// as -1.
    /// </summary>
    public void SendAFData(int DayCount, int InterAdCount = -1, int RewardAdCount = -1, int PayNum = -1, float PayValue = -1, int finsihCount = -1, int payFailCount = -1)
    {
    }
}
