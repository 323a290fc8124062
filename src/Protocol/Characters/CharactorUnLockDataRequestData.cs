namespace Brenvale.Protocol;

/// <summary>Asks to unlock a form of a character: 0 the first, 1 the second.</summary>
public class CharactorUnLockDataRequestData
{
    public int charId;
    public int unLockType = -1;
}
