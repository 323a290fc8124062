using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Home;

/// <summary>Shows a sprite of a bundle in an image, and holds that bundle only as long as the sprite is wanted.</summary>
/// <param name="neutral">Shown faintly while the sprite loads and fully if that fails; without one the image stays invisible.</param>
public sealed class BundlePicture(Image image, Sprite? neutral = null)
{
    private const float FadeTime = 0.15f;
    private const float LoadingAlpha = 0.2f;

    /// <summary>The light in which the grey picture of a model looks like its blueprint.</summary>
    private static readonly Color planLight = new(0.66f, 0.84f, 0.98f);

    private string wanted = "";
    private string held = "";
    private int request;
    private bool isPlan;

    /// <summary>The colour of an image that shows this bundle: the grey twins of things to build look like blueprints.</summary>
    public static Color LightOf(string bundle) => IsPlan(bundle) ? planLight : Color.White;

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
        ShowAsPlan(false);
        (image.Sprite, image.Alpha) = (neutral, neutral == null ? 0 : LoadingAlpha);
    }

    private static bool IsPlan(string bundle) =>
        bundle.EndsWith("_gray", StringComparison.Ordinal) && !bundle.StartsWith("Charactor", StringComparison.OrdinalIgnoreCase);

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
        ShowAsPlan(IsPlan(held));
        if (image.Sprite != null) Animate.Fade(image, 1, FadeTime);
    }

    private void ShowAsPlan(bool isShown)
    {
        if (isShown == isPlan) return;
        isPlan = isShown;
        image.Color = (isPlan ? planLight : Color.White) with { A = image.Alpha };
    }
}
