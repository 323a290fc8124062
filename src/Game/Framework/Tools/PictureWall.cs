using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Shows all pictures of a sheet side by side.</summary>
public sealed class PictureWall : Component
{
    /// <summary>The resource path of the sheet.</summary>
    public string Sheet = "";

    /// <summary>Holds one picture; the others are copies of it.</summary>
    public Image? Sample;

    protected override void OnStart()
    {
        if (Sample == null) return;
        foreach (var sprite in Resources.LoadAll<Sprite>(Sheet).Where(sprite => !sprite.Name.EndsWith("_gray", StringComparison.Ordinal)))
        {
            Sample.Owner.Copy(Owner).Get<Image>()!.Sprite = sprite;
        }

        Sample.Owner.SetActive(false);
    }
}
