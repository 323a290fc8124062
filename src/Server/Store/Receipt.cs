namespace Brenvale.Server;

/// <summary>A booked purchase. It is open while <paramref name="Rounds"/> is 0.</summary>
internal sealed record Receipt(string OrderId, int Product, int Cents, DateTimeOffset Made, int Rounds, bool IsClaimed);
