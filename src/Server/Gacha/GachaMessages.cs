using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The messages that every gacha has. A subclass maps them to its ids and adds its own.</summary>
internal abstract class GachaMessages<TGacha>(ActivityOpenStateType type, int closedCode) : ActivityMessages(type) where TGacha : Gacha
{
    protected abstract TGacha Open(Player player, Round round);

    protected Reply<object> Read(Player player) => Answer(player, gacha => gacha.Describe());

    protected Reply<object> Draw(Player player, HunchItemReqData request) => Answer(player, gacha => gacha.Draw(request));

    protected Reply<object> ReadDetails(Player player) => Answer(player, gacha => gacha.Details());

    protected Reply<object> ReadShop(Player player) => Answer(player, gacha => gacha.Shop.Describe());

    protected Reply<object> Buy(Player player, GachaBuyReqData request) => Answer(player, gacha => gacha.Shop.Buy(request.id));

    protected Reply<object> BuyTickets(Player player, BuyTicketReqData request) =>
        Answer(player, gacha => gacha.Shop.BuyTickets(request.buyNum));

    /// <summary>Runs one request on the player's gacha and stores what it changed.</summary>
    protected Reply<object> Answer(Player player, Func<TGacha, Reply<object>> work)
    {
        var round = RoundOf(player);
        if (!round.IsRunning) return closedCode;

        var gacha = Open(player, round);
        var reply = work(gacha);
        gacha.Keep();
        return reply;
    }
}
