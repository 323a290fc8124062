namespace Brenvale.Protocol;

/// <summary>Buys dice.</summary>
/// <param name="type">1 for one dice for coins, 2 for the pack for diamonds.</param>
/// <param name="vip">1 for a VIP player. The server looks that up itself.</param>
public sealed record AdventureBuyDiceReqData(int type, int activityId, int vip);
