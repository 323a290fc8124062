using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A product that is sold for money, and what is in it.</summary>
public sealed class CommonBuyData
{
    /// <summary>How much of each thing is in the pack; 0 for nothing.</summary>
    public int FirstItemCount;
    public int SecondItemCount;
    public int ThirdItemCount;

    /// <summary>Runs after the purchase.</summary>
    public Action? FinishAction;

    public PayProductEnum BuyItem;

    /// <summary>Runs when the player closes the panel.</summary>
    public Action? CloseAction;

    public string Title = "";
    public string Desc = "";

    /// <summary>In percent; 0 for none.</summary>
    public int DiscountNum;

    /// <summary>The pictures of the things, if they are not the layout's own.</summary>
    public List<Sprite?>? SpArr;
}
