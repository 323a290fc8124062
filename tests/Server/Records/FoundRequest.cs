namespace Brenvale.Server.Tests.Records;

/// <summary>A request that a search has tried.</summary>
internal sealed record FoundRequest(RequestCase Request, RequestOutcome Outcome)
{
    private const double MuchMore = 1.5;

    /// <summary>How much it takes to be granted.</summary>
    public int Steps => Outcome.IsOk ? Request.Earlier.Count() : int.MaxValue;

    private int Length => ReplyText.Of(Outcome.Reply).Length;

    /// <summary>Another one shows as much. A page of an event that runs tells much more than one of a closed event.</summary>
    public bool IsLike(FoundRequest other) => Outcome.Change == other.Outcome.Change && Length <= other.Length * MuchMore;
}
