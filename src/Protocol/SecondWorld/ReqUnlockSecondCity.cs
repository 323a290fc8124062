namespace Brenvale.Protocol;

/// <summary>Asks to unlock a city.</summary>
public class ReqUnlockSecondCity
{
    /// <summary>The city's world: 1 or 2.</summary>
    public int type;

    public int cityId;
}
