/*
 * Shows one fragment of a model's cost as owned against needed, with a colour and a mark that tell
 * whether it is enough.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>A fragment that a model costs, and how many the player has.</summary>
public sealed class FortuneNeedItem : Component
{
    public Image Icon = null!;
    public Text CountTxt = null!;
    public SceneObject Done = null!;
    public Color MissingColor;
    public Color EnoughColor;

    internal void Show(FortuneItemData need, int owned)
    {
        // Having exactly the needed number is enough: 5 of 5 gets the mark, 4 of 5 the missing
        // colour.
        var isEnough = owned >= need.ItemCount;
        Icon.Sprite = FortunePictures.Of(need.ItemId);
        CountTxt.Text = Texts.Progress(owned, need.ItemCount);
        CountTxt.Color = isEnough ? EnoughColor : MissingColor;
        Done.SetActive(isEnough);
    }
}
