using System.Globalization;
using Brenvale.Protocol;

namespace Brenvale.Game.Ads;

/// <summary>One of the server's rules for ads: each value belongs to the condition type at the same place.</summary>
public sealed class IaaConfigData(IaaConfigConfig config)
{
    public IaaConfigType ConfigType { get; } = (IaaConfigType)config.id;

    /// <summary>0 switches the rule off.</summary>
    public int IsOpen { get; } = config.isOpen;

    public List<int> ConditionType { get; } = Numbers(config.conditionType);

    public List<int> ConditionVal { get; } = Numbers(config.conditionVal);

    /// <summary>The hours for which an offer lasts.</summary>
    public int EffectiveTime { get; } = config.effectiveTime;

    public List<int> PayContent { get; } = Numbers(config.payContent);

    public List<int> GetContent { get; } = Numbers(config.getContent);

    private static List<int> Numbers(string? text) => string.IsNullOrEmpty(text)
        ? []
        : [.. text.Split('_').Select(piece => int.TryParse(piece, CultureInfo.InvariantCulture, out var number) ? number : 0)];
}
