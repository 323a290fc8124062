namespace Brenvale.Protocol;

/// <summary>What a level of the home brings.</summary>
public sealed class HomeLevelReward
{
    public const int Area = 1;
    public const int Plan = 2;

    public const int Locked = 0;
    public const int Ready = 1;
    public const int Taken = 2;

    /// <summary>The level.</summary>
    public int id;

    /// <summary><see cref="Area"/>, <see cref="Plan"/> of a piece of furniture, or 0 for a level without a reward.</summary>
    public int rewardType;

    /// <summary>The area, or the goods.</summary>
    public int rewardId;
    public int rewardNum;

    /// <summary><see cref="Locked"/>, <see cref="Ready"/> or <see cref="Taken"/>.</summary>
    public int state;

    /// <summary>How far the player is now with the furniture of the plan.</summary>
    public int furnState;
}
