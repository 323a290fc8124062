/*
 * Draws one jigsaw of an album page and opens it on request. Show stores the level and sets the
 * photo and the two badges from it; Play works on that stored level and does nothing before the
 * first Show. A locked jigsaw passes through OnPaid, at once or after a video, and every way in
 * ends in Start.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.LostPieces;

/// <summary>A jigsaw of the album's present page: a grey photo until it is solved.</summary>
public sealed class LostPiecesChallengeItem : Component
{
    private StairLevelData? level;

    public RewardPicture Photo = null!;
    public JigsawLight Light = null!;
    public SceneObject Done = null!;
    public SceneObject AdImg = null!;
    public SceneObject VipImgObj = null!;

    private static ClimbTowerLostPiecesActivityManager Lost => ClimbTowerLostPiecesActivityManager.Instance;

    private static bool HasBoughtAdsAway => PlayerDataManager.Instance.IsBuyGiftBagOrRemoveAd();

    /// <summary>
    /// True when a locked jigsaw opens without a video, which includes the case that no ad is
    /// available, so a missing ad doesn't keep the player out.
    /// </summary>
    private static bool NeedsNoVideo => OverAllActivityBase.IsVip || HasBoughtAdsAway || !CNChannelTools.Instance.IsAdAvaiable();

    private bool IsLocked => level is not null && Lost.IsStairBattleLevelVideoIn(level.Id);

    /// <param name="isNew">It has just been solved, so it turns to colour while the player looks at it.</param>
    internal void Show(StairLevelData shown, bool isNew)
    {
        level = shown;
        var jigsaw = (JigsawPuzzleEnumName)shown.Id;
        // A newly solved jigsaw is finished already but is drawn grey once more, because Light
        // then brings in the colour.
        Photo.ShowJigsaw(jigsaw, isGray: !shown.IsFinished || isNew);
        Light.Owner.SetActive(isNew);
        if (isNew) Light.Light(jigsaw, 0);
        Done.SetActive(shown.IsFinished);
        AdImg.SetActive(IsLocked && !NeedsNoVideo);
        // At most one badge shows: a VIP who hasn't bought the ads away sees this one, and a buyer
        // sees neither.
        VipImgObj.SetActive(IsLocked && OverAllActivityBase.IsVip && !HasBoughtAdsAway);
    }

    /// <summary>Opens the jigsaw; all but the first of a page cost a video.</summary>
    internal void Play()
    {
        if (level is null) return;
        if (!IsLocked)
        {
            Lost.SetBattleLevelIsVideoInFree(level.Id);
            Start();
        }
        else if (NeedsNoVideo)
        {
            OnPaid();
        }
        else
        {
            Get<WatchVideoBtn>()!.Offer(payment =>
            {
                if (payment.IsMade) OnPaid();
            });
        }
    }

    private void OnPaid()
    {
        // The video's answer can arrive after this item was destroyed, when its badges can't be
        // touched any more.
        if (IsDestroyed) return;
        Lost.SetStairBattleLevelIsVideoIn(level!.Id);
        AdImg.SetActive(false);
        VipImgObj.SetActive(false);
        Start();
    }

    private void Start() => JigsawPuzzleManager.Instance.StartLevel(
        (JigsawPuzzleEnumName)level!.Id, GameState.NONE, currentLevelCanRotation: true, JigsawSize.Pieces);
}
