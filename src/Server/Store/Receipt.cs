namespace Brenvale.Server;

/// <summary>A booked purchase. It is open while <paramref name="Rounds"/> is 0.</summary>
/// <param name="Made">On the player's day of the purchase, also after a journey to another time zone: days and rounds go by it.</param>
/// <param name="Moment">The exact time: what lasts from the purchase on goes by it.</param>
internal sealed record Receipt(string OrderId, int Product, int Cents, DateTimeOffset Made, DateTimeOffset Moment, int Rounds,
    bool IsClaimed);
