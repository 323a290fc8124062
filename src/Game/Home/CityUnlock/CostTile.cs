using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>One thing that a city costs, and whether the player has enough of it.</summary>
public sealed class CostTile : Component
{
    public Text Cost = null!;
    public Text Owned = null!;
    public SceneObject Enough = null!;
    public SceneObject GetMoreBtn = null!;
    public Color ShortColor;
    public Color EnoughColor;

    /// <summary>True when the player has enough.</summary>
    public bool Show(int cost, int owned)
    {
        var isEnough = owned >= cost;
        Cost.Text = Texts.Times(cost);
        (Owned.Text, Owned.Color) = (Texts.Get(TextId.CityCostOwned, owned), isEnough ? EnoughColor : ShortColor);
        Enough.SetActive(isEnough);
        GetMoreBtn.SetActive(!isEnough);
        return isEnough;
    }
}
