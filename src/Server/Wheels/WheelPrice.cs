using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The price of one spin.</summary>
internal sealed record WheelPrice(TurntableButton Button, int Goods = 0, int Count = 0);
