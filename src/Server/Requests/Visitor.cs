using Microsoft.AspNetCore.Http;

namespace Brenvale.Server;

/// <summary>The context of a request: its sender, and the services that handlers use.</summary>
internal class Visitor
{
    private readonly HttpRequest request;

    internal Visitor(HttpRequest request, Database data, RuleBook rules, DesignTables tables, DateTimeOffset now, Random random)
    {
        this.request = request;
        Data = data;
        Rules = rules;
        Tables = tables;
        Now = now;
        Random = random;
    }

    internal Visitor(Visitor other) : this(other.request, other.Data, other.Rules, other.Tables, other.Now, other.Random) =>
        (SetBack, Days) = (other.SetBack, other.Days);

    /// <summary>The server's data, for what the other members don't offer.</summary>
    public Database Data { get; }

    /// <summary>The server's own rules.</summary>
    public RuleBook Rules { get; }

    /// <summary>The game's design tables.</summary>
    public DesignTables Tables { get; }

    /// <summary>The time of the request, in the player's time zone.</summary>
    public DateTimeOffset Now { get; }

    /// <summary>The player's days.</summary>
    public LocalDays Days { get; init; }

    /// <summary>The number of the player's day.</summary>
    public int Today => Days.Of(Now);

    /// <summary>When the server's clock was last set back; 1970 if it never was.</summary>
    public DateTimeOffset SetBack { get; init; }

    /// <summary>The source of every draw, so that tests can seed it. Not for secrets.</summary>
    public Random Random { get; }

    /// <summary>A stored moment of the past. One of a clock that was ahead counts as the moment at which it was set back.</summary>
    public DateTimeOffset Past(DateTimeOffset stored) => stored <= Now ? stored : SetBack;

    /// <summary>The same for a moment in milliseconds since 1970.</summary>
    public long Past(long stored) => Past(DateTimeOffset.FromUnixTimeMilliseconds(stored)).ToUnixTimeMilliseconds();

    /// <summary>The stored end of something that lasts so long. One that began ahead began when the clock was set back.</summary>
    public DateTimeOffset End(DateTimeOffset stored, TimeSpan length) => stored - Now > length ? SetBack + length : stored;

    /// <summary>A value of the request's address; empty when it is not there.</summary>
    public string Query(string name) => request.Query[name].ToString();

    /// <summary>A header of the request; empty when it is not there.</summary>
    public string Header(string name) => request.Headers[name].ToString();
}
