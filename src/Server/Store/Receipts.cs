namespace Brenvale.Server;

/// <summary>What a player has bought for money.</summary>
internal sealed class Receipts(Player player)
{
    /// <summary>Oldest first.</summary>
    public List<Receipt> All() => player.Data.Rows(
        $"""
        SELECT order_id, product, cents, iif(made > {player.Now.ToUnixTimeMilliseconds()}, coalesce(set_back, made), made),
            coalesce(day, 0), rounds, claimed
        FROM receipts WHERE user_id = {player.UserId} ORDER BY rowid
        """,
        row =>
        {
            var moment = DateTimeOffset.FromUnixTimeMilliseconds(row.GetInt64(3));
            return new Receipt(
                row.GetString(0), row.GetInt32(1), row.GetInt32(2), OnDay(row.GetInt32(4), moment), moment,
                row.GetInt32(5), row.GetInt32(6) == 1);
        });

    public List<Receipt> Of(int product) => All().FindAll(receipt => receipt.Product == product);

    public Receipt? Find(string orderId) => All().Find(receipt => receipt.OrderId == orderId);

    /// <summary>False when the order id is taken.</summary>
    public bool Add(string orderId, int product, int cents) => player.Data.Change($"""
        INSERT INTO receipts (order_id, user_id, product, cents, made, day)
        VALUES ({orderId}, {player.UserId}, {product}, {cents}, {player.Now.ToUnixTimeMilliseconds()}, {player.Today})
        ON CONFLICT DO NOTHING
        """) == 1;

    public void SetRounds(Receipt receipt, int rounds) =>
        player.Data.Change($"UPDATE receipts SET rounds = {rounds} WHERE order_id = {receipt.OrderId}");

    /// <summary>Uses up a receipt of a product whose goods the server gives itself; false when none is left.</summary>
    public bool TryClaim(int product)
    {
        if (Of(product).Find(receipt => !receipt.IsClaimed) is not { } paid) return false;

        Claim(paid);
        return true;
    }

    public void Claim(Receipt receipt) => player.Data.Change($"UPDATE receipts SET claimed = 1 WHERE order_id = {receipt.OrderId}");

    /// <summary>The time of that day, in the player's time zone of now, that is closest to the moment.</summary>
    /// <param name="day">0 for an unknown one.</param>
    private DateTimeOffset OnDay(int day, DateTimeOffset time)
    {
        if (day == 0) return time;

        var (start, next) = (player.Days.StartOf(day), player.Days.StartOf(day + 1));
        return time < start ? start : time < next ? time : next.AddMilliseconds(-1);
    }
}
