/*
 * Shows the name and description of the model in a solved jigsaw, and passes its picture on for
 * sharing or saving. Show has to come first, since it stores the jigsaw that the language refresh,
 * both buttons and the unloading on destruction rely on.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>What stands below a solved jigsaw: the model that it shows, and the buttons to share and save the picture.</summary>
public sealed class JigsawSolved : Component
{
    private JigsawPuzzleEnumName jigsaw;

    public Text ModelName = null!;
    public Text Description = null!;
    public SceneObject ShareButton = null!;
    public SceneObject DownLoad = null!;

    private static LiveActioncameraController Pictures => LiveActioncameraController.Instance;

    public void Show(JigsawPuzzleEnumName level)
    {
        jigsaw = level;
        Refresh();
        ShareButton.SetActive(CNChannelTools.Instance.IsSupportShared());
        DownLoad.SetActive(!CNChannelTools.Instance.IsHardCodeChannel());
        Owner.SetActive(true);
    }

    protected override void OnCreated() => this.Listen(LanguageManager.LanguageChanged, Refresh);

    protected override void OnDestroyed() => BrenAssetBundleManager.UnloadAssetBundle(BundleNames.JigsawShare(jigsaw));

    private void Refresh()
    {
        // The texts are fetched anew each time, because a change of language runs through here as
        // well.
        var model = JigsawPuzzleManager.Instance.GetLevelId(jigsaw);
        (ModelName.Text, Description.Text) = (DescriptionPage.NameOf(model), DescriptionPage.DescriptionOf(model));
        Description.ScrollByItself();
    }

    private void OnClickShare() => WithPicture(picture => Pictures.ShareTexture(picture, GameState.NONE));

    private void OnClickDownLoad() => WithPicture(Pictures.SaveToPhotoAlbum);

    /// <summary>
    /// Shared by both buttons, which differ only in what they do with the finished texture. The
    /// sprite's texture is stamped first; if the sprite does not load, nothing happens.
    /// </summary>
    private void WithPicture(Action<Texture> use) =>
        BrenAssetBundleManager.GetAsset<Sprite>(BundleNames.JigsawShare(jigsaw), picture =>
        {
            if (picture != null) use(Pictures.GetPictureFunction().Stamp(picture.Texture));
        });
}
