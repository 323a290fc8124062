namespace Brenvale.Protocol;

/// <summary>A character that the device knows as unlocked.</summary>
public class CharactorSynSendData
{
    public int id;

    /// <summary>Its unlocked forms: 0 the first, 1 the second.</summary>
    public List<int> avatarUnLockList = [];
}
