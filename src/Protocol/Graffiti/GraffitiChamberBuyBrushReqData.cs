namespace Brenvale.Protocol;

/// <summary>Buys a brush for coins.</summary>
/// <param name="isVip">1 for a VIP player. The server looks that up itself.</param>
public sealed record GraffitiChamberBuyBrushReqData(int activityId, int consumType, int consumBrushNum, int isVip);
