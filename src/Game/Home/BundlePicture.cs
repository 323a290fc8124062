using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Home;

/// <summary>Shows a sprite of a bundle in an image, and holds that bundle only as long as the sprite is wanted.</summary>
/// <param name="neutral">Shown faintly while the sprite loads and fully if that fails; without one the image stays invisible.</param>
public sealed class BundlePicture(Image image, Sprite? neutral = null)
{
    private const float FadeTime = 0.15f;
    private const float LoadingAlpha = 0.2f;

    /// <summary>The light in which the grey picture of a character or pet looks like a doll of unpainted wood.</summary>
    public static readonly Color WoodLight = new(1, 0.85f, 0.66f);

    /// <summary>The light in which the grey picture of a model looks like its blueprint.</summary>
    public static readonly Color PlanLight = new(0.66f, 0.84f, 0.98f);

    private string wanted = "";
    private string held = "";
    private int request;
    private Color light = Color.White;

    /// <summary>The colour of an image that shows this bundle: the grey twins of things to build look like blueprints.</summary>
    public static Color LightOf(string bundle)
    {
        if (!bundle.EndsWith("_gray", StringComparison.Ordinal)) return Color.White;
        return bundle.StartsWith("Charactor", StringComparison.OrdinalIgnoreCase) ? WoodLight : PlanLight;
    }

    /// <param name="sprite">The sprite's name, if it is not the bundle's.</param>
    public void Show(string bundle, string? sprite = null)
    {
        if (bundle == wanted) return;
        Release();
        wanted = bundle;
        var own = request;
        void OnLoaded(Sprite? loaded) => Take(bundle, loaded, isWanted: own == request && image != null);
        if (sprite is null) BrenAssetBundleManager.GetAsset<Sprite>(bundle, OnLoaded);
        else BrenAssetBundleManager.GetAsset<Sprite>(bundle, sprite, OnLoaded);
    }

    /// <summary>Gives the bundle back and drops an answer that is still on its way.</summary>
    public void Release()
    {
        if (held != "") BrenAssetBundleManager.UnloadAssetBundle(held);
        (wanted, held) = ("", "");
        request++;
        if (image == null) return;
        Animate.Kill(image);
        ShowIn(Color.White);
        (image.Sprite, image.Alpha) = (neutral, neutral == null ? 0 : LoadingAlpha);
    }

    private void Take(string bundle, Sprite? sprite, bool isWanted)
    {
        if (!isWanted)
        {
            if (sprite != null) BrenAssetBundleManager.UnloadAssetBundle(bundle);
            return;
        }

        // After a failure the next Show asks again.
        if (sprite == null) wanted = "";
        else (held, image.Sprite) = (bundle, sprite);
        ShowIn(LightOf(held));
        if (image.Sprite != null) Animate.Fade(image, 1, FadeTime);
    }

    private void ShowIn(Color wantedLight)
    {
        if (light == wantedLight) return;
        light = wantedLight;
        image.Color = light with { A = image.Alpha };
    }
}
