using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>When the activities run, from <c>Rules/Calendar.json</c>. A kind without a line is closed.</summary>
internal sealed class Calendar : Dictionary<ActivityOpenStateType, Schedule>
{
    public static Round RoundOf(Visitor visitor, ActivityOpenStateType type) => RoundAt(visitor, type, visitor.Now);

    /// <summary>For rounds that all players share; unlike <see cref="RoundOf"/> it settles no kit.</summary>
    public static bool IsRunning(Visitor visitor, ActivityOpenStateType type) =>
        visitor.Rules.On<Calendar>("Calendar").GetValueOrDefault(type)?.At(visitor.Days, visitor.Now).IsRunning == true;

    /// <summary>An earlier round as it was at its end.</summary>
    public static Round Find(Visitor visitor, ActivityOpenStateType type, int number) =>
        visitor.Rules.On<Calendar>("Calendar").GetValueOrDefault(type) is { } schedule
            ? WithKit(visitor, type, schedule, schedule.Of(visitor.Days, number) with { IsRunning = false })
            : default;

    public static Round RoundAt(Visitor visitor, ActivityOpenStateType type, DateTimeOffset time) =>
        visitor.Rules.On<Calendar>("Calendar").GetValueOrDefault(type) is not { } schedule ? default
        : !schedule.OncePerPlayer ? WithKit(visitor, type, schedule, schedule.At(visitor.Days, time))
        : visitor is Player player ? schedule.From(player.Days, player.Joined, time) : default;

    private static Round WithKit(Visitor visitor, ActivityOpenStateType type, Schedule schedule, Round round) =>
        visitor is Player player ? KitTurns.Apply(player, type, schedule, round) : round;
}
