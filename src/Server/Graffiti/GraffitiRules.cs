namespace Brenvale.Server;

/// <summary>The prices of the graffiti room. The file Rules/Graffiti.json can change any of them.</summary>
internal sealed class GraffitiRules
{
    public int FreeCells { get; set; } = 1;
    public int VipFreeCells { get; set; } = 2;

    /// <summary>In coins. Each purchase of a day adds the step to the next price.</summary>
    public int BrushPrice { get; set; } = 800;
    public int BrushPriceStep { get; set; } = 200;
    public int VipPercent { get; set; } = 80;

    /// <summary>In diamonds, and rising in the same way.</summary>
    public int PackPrice { get; set; } = 40;
    public int PackPriceStep { get; set; } = 10;
    public int PackBrushes { get; set; } = 3;
    public int PackCoins { get; set; } = 500;

    /// <summary>The coins for each brush that is left when all models are won.</summary>
    public int LeftoverCoins { get; set; } = 200;
}
