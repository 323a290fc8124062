namespace Brenvale.Server;

/// <summary>A price that rises with every purchase, and starts again at midnight.</summary>
internal sealed class RisingPrice(Player player, string name, int first, int step)
{
    private readonly DailyAllowance purchases = new(player, name);

    public int Now => first + purchases.Used * step;

    public void Raise() => purchases.Use();
}
