using Brenvale.Game.Framework;

namespace Brenvale.Game.Ads;

/// <summary>One rule for ads: each value belongs to the condition type at the same place.</summary>
public sealed class IaaConfigData
{
    [Pending("ads")]
    public List<int> ConditionTypeList = [];

    [Pending("ads")]
    public List<int> ConditionVarList = [];

    [Pending("ads")]
    public List<int> ContentList = [];

    [Pending("ads")]
    public int IsOpen => 0;

    [Pending("ads")]
    public int EffectiveTime => 0;

    [Pending("ads")]
    public List<int> ConditionType { get; } = [];

    [Pending("ads")]
    public List<int> ConditionVal { get; } = [];
}
