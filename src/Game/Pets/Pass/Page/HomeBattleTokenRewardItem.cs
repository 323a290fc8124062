/*
 * Shows the free or the paid reward of one track level. Show stores the level and the side before
 * anything else, because Status, RewardId, IsPuzzle and Count choose their field of the level by
 * IsPaidRow. A tap goes to the track's OnTapped, which takes, offers or explains; the preview
 * button opens the preview directly.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>One reward of the track, on the free or the paid side.</summary>
public sealed class HomeBattleTokenRewardItem : Component
{
    /// <summary>
    /// Null until Show has run; a tap before that does nothing.
    /// </summary>
    private HomeBattleTokenExchange? track;

    public RewardPicture Picture = null!;
    public Text NumText = null!;
    public SceneObject Lock = null!;
    public SceneObject Ready = null!;
    public SceneObject Done = null!;
    public SceneObject PreviewBtn = null!;

    public HomeBattleTokenRewardData Level { get; private set; } = new();

    public bool IsPaidRow { get; private set; }

    public PetHomeBattleRewardStatus Status => IsPaidRow ? Level.vipState : Level.state;

    /// <summary>The goods, or the level to build.</summary>
    public int RewardId => IsPaidRow ? Level.bonusGoodsId2 : Level.bonusGoodsId1;

    public bool IsPuzzle => (IsPaidRow ? Level.bonusType2 : Level.bonusType1) == PetHomeBattleRewardType.Puzzle;

    private int Count => IsPaidRow ? Level.bonusGoodsNum2 : Level.bonusGoodsNum1;

    public void Show(HomeBattleTokenRewardData level, bool isPaidRow, HomeBattleTokenExchange owner)
    {
        (Level, IsPaidRow, track) = (level, isPaidRow, owner);
        // A level can lack a reward on one side; an id of 0 or less hides the whole cell.
        Owner.SetActive(RewardId > 0);
        if (RewardId <= 0) return;

        var canBeSeen = !IsPuzzle && RewardPreview.CanShow((GoodsType)RewardId);
        // A puzzle is grey only while its level is not reached; one that merely waits for the paid
        // row keeps its colours, with the lock on it.
        if (IsPuzzle) Picture.ShowLevel((PuzzleName)RewardId, isGray: Status == PetHomeBattleRewardStatus.UnReceive);
        else Picture.ShowGoods((GoodsType)RewardId);
        // A puzzle has no count, and a single piece that can be previewed needs none. Other goods
        // show theirs even if it is 1.
        NumText.Text = IsPuzzle || (canBeSeen && Count == 1) ? "" : Texts.Times(Count);
        PreviewBtn.SetActive(canBeSeen);
        Lock.SetActive(Status is PetHomeBattleRewardStatus.UnReceive or PetHomeBattleRewardStatus.CanReceiveButLocked);
        Ready.SetActive(Status == PetHomeBattleRewardStatus.CanReceive);
        Done.SetActive(Status == PetHomeBattleRewardStatus.Received);
    }

    private void OnBtnClick() => track.OrNone()?.OnTapped(this);

    private void OnPreviewBtnClick() => RewardPreview.Open((GoodsType)RewardId, Level.needNum, IsPaidRow);
}
