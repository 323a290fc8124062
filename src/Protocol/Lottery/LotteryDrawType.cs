namespace Brenvale.Protocol;

/// <summary>How many cards of the character lottery are turned, and how they are paid.</summary>
public enum LotteryDrawType
{
    OneFree = 0,
    One = 1,
    All = 2,

    /// <summary>The first card is free, the others cost diamonds.</summary>
    AllAfterVideo = 3,
}
