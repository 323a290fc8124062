using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>One reward of a <see cref="RewardTrack"/>: a level if it names one, else goods.</summary>
/// <param name="Points">The total that reaches it.</param>
/// <param name="Picture">Stands for something that is neither a level nor goods.</param>
/// <param name="TakesTaps">False for one whose tap would do nothing.</param>
public sealed record TrackReward(
    int Points, TrackState State, string Caption, GoodsType Goods, PuzzleName Level = PuzzleName.None, Sprite? Picture = null,
    bool TakesTaps = true);
