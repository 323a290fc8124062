namespace Brenvale.Game.Activities.Hub;

/// <summary>One dice or brush for coins.</summary>
/// <param name="Price">The present one for everybody, and for VIP players.</param>
/// <param name="Buy">Gets what to do when it is bought.</param>
public sealed record PieceOffer(GoodsType Goods, Func<(int Usual, int Vip)> Price, Action<Action> Buy);
