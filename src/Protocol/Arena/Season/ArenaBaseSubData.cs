namespace Brenvale.Protocol;

/// <summary>What decides a player's next battle.</summary>
public sealed class ArenaBaseSubData
{
    /// <summary>The property of the week.</summary>
    public int mainProperty;
    public int opponentUserId;

    /// <summary>How often the opponent was changed.</summary>
    public int switchOpponentTime;

    /// <summary>The two other tags of the battle.</summary>
    public int title1;
    public int title2;
    public int winPercent;
    public int zongheScore;
    public int levelScore;
}
