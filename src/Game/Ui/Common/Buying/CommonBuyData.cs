using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A product that is sold for money, and what is in it.</summary>
public sealed class CommonBuyData
{
    /// <summary>How much of each thing is in the pack; 0 for nothing.</summary>
    public int itemCount_0;
    public int itemCount_1;
    public int itemCount_2;

    /// <summary>Runs after the purchase.</summary>
    public Action? finishAction;

    public PayProductEnum buyItem;

    /// <summary>Runs when the player closes the panel.</summary>
    public Action? closeAction;

    public string title = "";
    public string desc = "";

    /// <summary>In percent; 0 for none.</summary>
    public int discountNum;

    /// <summary>The pictures of the things, if they are not the layout's own.</summary>
    public List<Sprite?>? spArr;
}
