using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Completes or undoes, once each, the changes of goods whose replies the game never took.</summary>
internal static class Settlement
{
    /// <summary>The most that one login settles; the game names the others again at the next one.</summary>
    private const int MostAtOnce = 100;

    /// <summary>Answers the uuids that are settled.</summary>
    public static List<string> Settle(Player player, List<UnansweredRequest> requests)
    {
        var due = requests.Take(MostAtOnce).ToList();
        due.ForEach(request => Settle(player, request));
        return due.ConvertAll(request => request.uuid);
    }

    /// <summary>What the request names is only booked if it never was; what is undone is what the server booked.</summary>
    private static void Settle(Player player, UnansweredRequest request)
    {
        if (string.IsNullOrEmpty(request.uuid) || !player.Marks.Make($"settled/{request.uuid}")) return;

        var wasBooked = ReplyCache.WasBooked(player, request.uuid);
        if (wasBooked && !request.isOwed) ReplyCache.ChangeOf(player, request.uuid)?.Undo(player);
        else if (!wasBooked && request is { isOwed: true, add: { } add }) GoodsMessages.Add(player, add);
    }
}
