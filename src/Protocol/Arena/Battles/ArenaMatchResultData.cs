namespace Brenvale.Protocol;

/// <summary>How a battle ended, and what it paid.</summary>
public sealed class ArenaMatchResultData
{
    public MatchScoreData? myMatchScore;
    public MatchScoreData? opponentMatchScore;
    public bool win;

    /// <summary>The goods team for a new rank; both sides book it. 0 for none.</summary>
    public int tierUpgradeId;
    public int addToken;

    /// <summary>The tokens before the team of <see cref="tierUpgradeId"/> is added, like <see cref="diamond"/>.</summary>
    public int token;

    /// <summary>The place, from 0, when it is the player's best of the week; else -1.</summary>
    public int rank = -1;
    public int diamond;

    /// <summary>The honor won, or lost below 0.</summary>
    public int addScore;
    public int addStarToken;
    public int starToken;
    public int maxTier;
    public int weekMaxTier;
    public int mainProperty;
    public int title1;
    public int title2;

    /// <summary>How often battles gave photos today.</summary>
    public int rewardPhotoTime;

    /// <summary>The new total of photos, if this battle gave some; else 0.</summary>
    public int bagPhotoNum;

    /// <summary>The extra reward of this battle, and the player's new count of those goods.</summary>
    public CBagItem? rewardBonusItem;
    public CBagItem? bonusItem;
    public int leftBonusTimes;

    /// <summary>The points of the celebration before and after the battle; -1 while it does not run.</summary>
    public int oldNum = -1;
    public int newNum = -1;
}
