/*
 * Turns a solved jigsaw's picture from grey to colour. Light puts a fresh material on the image,
 * loads the grey texture and the coloured sprite separately, and animates the material's progress
 * to 1; Sparkle follows when that ends. Bundles that loaded are noted in a list, which is released
 * on destruction.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>The picture of a solved jigsaw, which turns from grey to colour.</summary>
public sealed class JigsawLight : Component
{
    private const float LightUpTime = 1;
    private const float Interval = 0.5f;
    private readonly List<string> open = [];

    public Image Picture = null!;
    public ParticleEffect ParticleEffects = null!;

    /// <param name="index">Those before it light up first.</param>
    public void Light(JigsawPuzzleEnumName jigsaw, int index)
    {
        var look = Picture.Material = new Material("Custom/UI-GrayToColor");
        Load(BundleNames.JigsawIcon(jigsaw, isGray: true), gray => look.Set("_GrayTex", gray.Texture));
        Load(BundleNames.JigsawIcon(jigsaw, isGray: false), colored => Picture.Sprite = colored);
        // Each picture waits until the one before has finished, plus the interval: index 0 starts
        // at 0.5 s and ends at 1.5 s, index 1 starts at 0.5 * 2 + 1 * 1 = 2 s.
        Animate.Material(look, "_Progress", 1, LightUpTime)
            .Ease(Ease.InOutQuad).Delay(Interval * (index + 1) + LightUpTime * index).OnDone(Sparkle);
    }

    protected override void OnDestroyed() => open.ForEach(bundle => BrenAssetBundleManager.UnloadAssetBundle(bundle));

    private void Load(string bundle, Action<Sprite> show) => BrenAssetBundleManager.GetAsset<Sprite>(bundle, picture =>
    {
        if (picture == null) return;
        open.Add(bundle);
        if (Picture != null) show(picture);
    });

    private void Sparkle()
    {
        ParticleEffects.Play();
        HomeUi.PlaySound("star");
    }
}
