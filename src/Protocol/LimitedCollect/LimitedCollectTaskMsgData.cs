namespace Brenvale.Protocol;

/// <summary>One target of the exchange track.</summary>
/// <param name="exchageNum">The tokens that reach it.</param>
/// <param name="typeId">A level, or a kind of goods.</param>
/// <param name="exchageBuffAddition">In tenths of a percent.</param>
public sealed record LimitedCollectTaskMsgData(
    int id, LimitedCollectTaskStatus taskStatus, int exchageNum, LimitedCollectRewardType exchageType, int typeId,
    int exchageGoodsNum, int exchageBuffLevel, int exchageBuffAddition);
