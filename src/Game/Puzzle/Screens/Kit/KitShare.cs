/*
 * Opening prepares the rank texture, listens for the outcome of a share and sets the two badges. A
 * click on share has a picture taken with the level's stored camera pose, or reuses the one
 * already taken, and hands it to the share screen. When a share from this screen succeeds, the
 * reward is paid and the badges are set again.
 */
using Brenvale.Engine;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Puzzle;

/// <summary>Shares a picture of the finished kit, which pays a few coins a few times a day.</summary>
public sealed class KitShare : LevelScreenPart<kitBattlePanel>
{
    private Texture? finishTexture;
    private Texture? renderTextureKit;

    /// <summary>Promises the coins, which fly here too.</summary>
    public SceneObject ShareGetGold = null!;

    /// <summary>Tells that the picture will show the player's rank.</summary>
    public SceneObject ShareRank = null!;

    private static LiveActioncameraController Pictures => LiveActioncameraController.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void Open()
    {
        renderTextureKit = Owner.GetOrAdd<PuzzleRankListConfig>().Init(Puzzle.Scene!.PuzzleEffectObj);
        this.Listen(LiveActioncameraController.OnShareClickOkCallBack, OnShareClick);
        RefreshShareShowEffect();
    }

    private void RefreshShareShowEffect()
    {
        // Being on either rank list is enough, and the rank badge displaces the coin badge even
        // while coins are offered.
        var showsRank = RankListManager.Instance.GetCanShowMyRankOnKit(Player.CurrentKit)
            || RankListPuzzleModelManager.Instance.GetCanShowMyRankOnKit(Player.CurrentKit);
        ShareRank.SetActive(showsRank);
        ShareGetGold.SetActive(!showsRank && ShareReward.IsOffered);
    }

    private void OnClickShare()
    {
        if (finishTexture != null)
        {
            OnPicture(finishTexture);
            return;
        }

        if (Player.GetLevelDataById(Puzzle.CurrentLevel) is not { } level) return;
        Pictures.Init(Puzzle.CurrentCamera, level.PhotoCameraPosition, level.PhotoQuaternion, level.PhotoViewport);
        var band = GetScreenPositionFromUI.GetFinishSharePosition(0);
        Pictures.TakeModelPicture(OnPicture, band, renderTextureKit);
    }

    private void OnPicture(Texture? picture)
    {
        // The picture comes through a callback, by which time the screen may be gone. A null
        // picture is not kept, so the next click takes a new one.
        if (IsDestroyed || picture == null) return;
        finishTexture = picture;
        Pictures.ShareTexture(picture, GameState.kitBattlePanel);
    }

    private void OnShareClick(bool isShared, GameState origin)
    {
        // The event also carries the screen that the share came from; a cancelled share or one
        // from elsewhere pays nothing here.
        if (!isShared || origin != GameState.kitBattlePanel) return;
        ShareReward.Pay(ShareGetGold);
        RefreshShareShowEffect();
    }
}
