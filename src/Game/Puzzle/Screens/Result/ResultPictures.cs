using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Puzzle;

/// <summary>The buttons that save and share a picture of the finished model.</summary>
public sealed class ResultPictures : Component
{
    public Button DownLoad = null!;
    public Button ShareButton = null!;
    public SceneObject CameraBtn = null!;

    /// <summary>Marks that a share pays coins. A screen without it pays none.</summary>
    public SceneObject? CoinsIcon;

    /// <summary>The picture shows what is above this card. In a wide window the card stands beside the model and hides nothing.</summary>
    public UiRect? Card;

    /// <summary>Where the coins for a share fly to.</summary>
    public SceneObject? Purse;

    /// <summary>All saves and shares of the screen use its first picture.</summary>
    public bool KeepsPicture;

    private Texture? kept;

    private GameState Screen => Owner.GetAbove<IResultScreen>(withInactive: true)!.State;

    private static LiveActioncameraController Pictures => LiveActioncameraController.Instance;

    /// <param name="alwaysHasAlbum">Photos belong to this screen on every release channel.</param>
    public void Prepare(bool alwaysHasAlbum = false)
    {
        var channel = CNChannelTools.Instance;
        var hasAlbum = alwaysHasAlbum || (!channel.IsHardCodeChannel() && !channel.IsTaptapChannel() && !channel.IsDouyinChannel());
        CameraBtn.SetActive(hasAlbum);
        DownLoad.Owner.SetActive(hasAlbum);
        ShareButton.Owner.SetActive(channel.IsSupportShared());
        DownLoad.Interactable = ShareButton.Interactable = true;
        ShowWhetherSharesPay();
    }

    public void OnClickDownloadPicture() => Capture(DownLoad, Pictures.SaveToPhotoAlbum);

    public void ShareTexture() => Capture(ShareButton, picture => Pictures.ShareTexture(picture, Screen));

    protected override void OnCreated() => this.Listen(LiveActioncameraController.OnShareClickOkCallBack, OnShareConfirmed);

    protected override void OnDestroyed() => kept?.Destroy();

    /// <summary>A level without a photo pose of its own is photographed as the player sees it.</summary>
    private static void Aim()
    {
        var play = PuzzleManager.Instance;
        if (PlayerDataManager.Instance.GetLevelDataById(play.CurrentLevel) is { PhotoViewport: > 0 } level)
            Pictures.Init(play.CurrentCamera, level.PhotoCameraPosition, level.PhotoQuaternion, level.PhotoViewport);
        else Pictures.Init(play.CurrentCamera, CameraPose.OwnPosition, CameraPose.OwnRotation, 0);
    }

    private void Capture(Button button, Action<Texture> use)
    {
        if (kept is not null)
        {
            use(kept);
            return;
        }

        button.Interactable = false;
        LevelSounds.Play("shutter");
        Aim();
        var isBeside = Owner.GetAbove<CloserInWideWindow>()?.IsWide == true;
        var cardHeight = Card == null || isBeside ? 0 : Card.Height * UIManager.Instance.UiCanvasList[0].ScaleFactor;
        Pictures.TakeModelPicture(OnPicture, GetScreenPositionFromUI.GetFinishSharePosition(cardHeight));

        void OnPicture(Texture? picture)
        {
            button.Interactable = true;
            if (picture == null) return;
            if (Owner.IsActive) use(picture);
            if (KeepsPicture && !IsDestroyed) kept = picture;
            else picture.Destroy();
        }
    }

    private void OnShareConfirmed(bool isShared, GameState screen)
    {
        if (CoinsIcon == null || !isShared || screen != Screen) return;
        ShareReward.Pay(Purse == null ? Owner : Purse);
        ShowWhetherSharesPay();
    }

    private void ShowWhetherSharesPay() => CoinsIcon.OrNone()?.SetActive(ShareReward.IsOffered);
}
