using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>When the activities run, from <c>Rules/Calendar.json</c>. A kind without a line is closed.</summary>
internal sealed class Calendar : Dictionary<ActivityOpenStateType, Schedule>
{
    public static Round RoundOf(Visitor visitor, ActivityOpenStateType type) => RoundAt(visitor, type, visitor.Now);

    /// <summary>An earlier round as it was at its end.</summary>
    public static Round Find(Visitor visitor, ActivityOpenStateType type, int number) =>
        (visitor.Rules.On<Calendar>("Calendar").GetValueOrDefault(type)?.Of(number) ?? default) with { IsRunning = false };

    public static Round RoundAt(Visitor visitor, ActivityOpenStateType type, DateTimeOffset time) =>
        visitor.Rules.On<Calendar>("Calendar").GetValueOrDefault(type) is not { } schedule ? default
        : !schedule.OncePerPlayer ? schedule.At(time)
        : visitor is Player player ? schedule.From(player.Joined, time) : default;
}
