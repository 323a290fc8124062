/*
 * Shows the prize for last week's place and claims it from the server. Init fills the panel and
 * keeps the prize, which ShowPaid needs later for its report and the flying goods. A tap sends the
 * request under the isClaiming lock, and the answer comes by signal to OnClaimed, which pays out,
 * reports a failure or unlocks the button. Closing destroys the panel, and that raises
 * ArenaRewardClosed whether or not anything was claimed.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The prize for a place among last week's first ten. Who closes it without claiming is offered it again.</summary>
public sealed class ArenaRankRewardPanel : DataPanelBase
{
    private ArenaRankRewardPanelData? rewardData;
    /// <summary>
    /// Blocks a second request; released when an answer comes without a reply, and kept after
    /// success because the panel is about to close.
    /// </summary>
    private bool isClaiming;

    public Text ContentText = null!;
    public CharacterPortrait RoleImage = null!;
    public ArenaRewardItemController Reward = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    public override void Init(object? data)
    {
        if (data is not ArenaRankRewardPanelData prize) return;

        rewardData = prize;
        ContentText.Text = Texts.Get(
            prize.IsFirstRank ? TextId.ArenaYouWonWeek : TextId.ArenaWinnerOfWeek, prize.FirstRankName, prize.SeasonId, prize.StepId);
        Reward.ShowCopies(prize.GoodsItems, (tile, goods) => tile.Init(new((GoodsType)goods.itemId, goods.itemNum)));
        // An id below LILI is raised to LILI, so the portrait has a character to look up.
        ShowWinner((CharacterEnum)Math.Max(prize.CharacterId, (int)CharacterEnum.LILI), (CharacterForm)prize.CharacterLevel);
    }

    public override void Reset()
    {
    }

    protected override void OnCreated() => this.Listen(Arena.LastRankRewardAnswered, OnClaimed);

    protected override void OnDestroyed() => AchievementDataManager.Instance.ArenaRewardClosed.Raise();

    private void ShowWinner(CharacterEnum id, CharacterForm form)
    {
        // An unknown id leaves the portrait as it is; the rest of the panel still works.
        if (CharacterDataManager.Instance.GetCharacterDataById((int)id) is not { } character) return;

        var picture = CharacterPictures.FullBody(character, form);
        RoleImage.Show(picture, picture);
    }

    private void OnReceiveBtnClickCallback()
    {
        if (isClaiming) return;

        isClaiming = true;
        Arena.RequestLastRankRewarded();
    }

    private void OnClaimed(RemoteCallBackState state, ArenaLastRankRewardResData? reply)
    {
        // Without a reply the panel stays open and the player can tap again.
        if (reply is null) isClaiming = false;
        else if (state == RemoteCallBackState.SUCCESS) ShowPaid();
        else
        {
            // The panel goes first, then the dialog gives the reason for the refusal.
            OnCloseBtnClickCallback();
            HomeUi.Tell(Texts.Failure(reply.code));
        }
    }

    /// <summary>The panel closes when the goods have arrived; until then nothing more can be claimed.</summary>
    private void ShowPaid()
    {
        if (rewardData is not { } prize) return;

        // Reports 1 for the winner of the week and 2 for any other place.
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.Arena_NO1, prize.IsFirstRank ? 1 : 2);
        // Kinds and targets are built from the same list in the same order, so each kind has its
        // target at the same index.
        var kinds = prize.GoodsItems.ConvertAll(goods => UIManager.Instance.GetAnimationTypeByGoodsType((GoodsType)goods.itemId));
        var targets = kinds.ConvertAll(TargetOf);
        UIManager.Instance.ShowAnimation(kinds, targets, UIGroup.SECOND, OnCloseBtnClickCallback);
    }

    /// <summary>
    /// Coins fly to the coin counter and everything else to the player's icon; without a top bar
    /// the target is the zero vector.
    /// </summary>
    private static Vector3 TargetOf(CommonAnimationType kind) => App.Current.World.FindComponent<TopInfoUI>() switch
    {
        null => default,
        var bar when kind == CommonAnimationType.Coin => bar.GetCoinPos(),
        var bar => bar.GetPlayerIconPos(),
    };

    private void OnCloseBtnClickCallback() => HomeUi.Close(GameState.ArenaRankRewardPanel);
}
