namespace Brenvale.Server;

/// <summary>A player's latest pick of the time-limited gacha; its id is 0 before the first.</summary>
internal sealed class TimePick
{
    private const string Name = "gacha/pick";

    public int Id { get; set; }

    public DateTimeOffset Start { get; set; }

    public DateTimeOffset End { get; set; }

    public static TimePick Of(Player player)
    {
        var pick = player.Note<TimePick>(Name);
        var start = player.Past(pick.Start);
        return new() { Id = pick.Id, Start = start, End = pick.End + (start - pick.Start) };
    }

    public void Keep(Player player) => player.Keep(Name, this);
}
