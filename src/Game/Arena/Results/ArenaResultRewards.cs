using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>
/// What follows a battle, one after another: its reward, the best place of the week, a new rank and its reward, and the right to skip
/// parts of the next battles.
/// </summary>
public sealed class ArenaResultRewards : Component
{
    private const float SecondsBeforeRewards = 0.8f;
    private const float PlaceSeconds = 3;
    private const float RankSeconds = 4;

    private ArenaMatchResultData result = new();
    private bool isNewRank;
    private Action onDone = () => { };

    /// <summary>Where the rewards fly to.</summary>
    public GoodsCounter TokenPlace = null!;
    public SceneObject CoinPlace = null!;
    public SceneObject OtherPlace = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>What the new rank has brought: booked with the battle, but shown after its reward.</summary>
    private int RankTokens => !isNewRank || result.tierUpgradeId < 1 ? 0 :
        GoodItemsManager.Instance.ParseGoodsTeamByIdToList(result.tierUpgradeId)
            .Where(goods => goods.Type == GoodsType.BattleAreaToken).Sum(goods => goods.Count);

    /// <param name="then">Runs when nothing more follows that keeps the player.</param>
    public void Show(ArenaMatchResultData battle, bool hasNewRank, Action then)
    {
        (result, isNewRank, onDone) = (battle, hasNewRank && Arena.GetCurrentTier() != 1, then);
        TokenPlace.LeaveOut(battle.addToken + RankTokens);
        CallLater(() => ArenaBattleResultRewardPanel.Show(result, ArenaRewardsLeft.Tokens.AfterBattle), SecondsBeforeRewards);
    }

    protected override void OnStart() =>
        this.Listen(Arena.RewardClosed, Fly);

    /// <summary>Lets a confirmed reward fly, and goes on once, however many kinds arrive.</summary>
    private void Fly(BattleResultRewardData reward)
    {
        var kinds = GoodItemsManager.Instance.ParseGoodsTeamByIdToList(reward.GoodsTeamId).Select(goods => goods.Type)
            .Where(type => type is GoodsType.BattleAreaToken or GoodsType.Coin or GoodsType.Diamond).ToList();
        if (reward.Data is { bagPhotoNum: > 0 }) kinds.Add(GoodsType.Photo);

        var isForBattle = reward.State == GameState.ArenaBattleResultRewardPanel;
        var hasGoneOn = false;
        if (kinds.Count == 0) GoOn();
        else Ui.ShowAnimation(kinds.ConvertAll(Ui.GetAnimationTypeByGoodsType), kinds.ConvertAll(PlaceOf), UIGroup.SECOND, GoOn);

        void GoOn()
        {
            if (hasGoneOn || IsDestroyed) return;
            hasGoneOn = true;
            TokenPlace.LeaveOut(isForBattle ? RankTokens : 0);
            if (isForBattle) ShowPlace();
            else Finish();
        }
    }

    private Vector3 PlaceOf(GoodsType type) => type switch
    {
        GoodsType.BattleAreaToken => TokenPlace.Owner.Position,
        GoodsType.Coin => CoinPlace.Position,
        _ => OtherPlace.Position,
    };

    private void ShowPlace()
    {
        if (result.rank is < 0 or >= 1000) ShowRank();
        else Pass(GameState.ArenaResultRankPanel, result.rank + 1, PlaceSeconds, ShowRank);
    }

    private void ShowRank()
    {
        if (!isNewRank)
        {
            Finish();
            return;
        }

        var rank = Arena.GetCurrentTier();
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.Arena_tier, rank, 1);
        OstrelMgr.Instance.SendAfData($"Arena_tier_{rank}", "1");
        Pass(GameState.ArenaResultTierUpPanel, rank, RankSeconds, () => ShowRankReward(rank));
    }

    /// <summary>The server pays a rank's reward once a week.</summary>
    private void ShowRankReward(int rank)
    {
        if (result.tierUpgradeId > 0) Ui.ShowUIWithInputData(GameState.ArenaBattleTierUpRewardPanel, UIGroup.SECOND, rank);
        else Finish();
    }

    /// <summary>Shows a panel for a while.</summary>
    private void Pass(GameState panel, int number, float seconds, Action next)
    {
        Ui.ShowUIWithInputData(panel, UIGroup.SECOND, number);
        CallLater(() =>
        {
            HomeUi.Close(panel);
            next();
        }, seconds);
    }

    private void Finish()
    {
        onDone();
        if (!ArenaGuide.IsRunning) OfferSkipping();
    }

    /// <summary>The first rank that may skip the preparation is told of it, and later that which may skip the battle; each once.</summary>
    private void OfferSkipping()
    {
        var (best, config) = (Arena.GetSessionMaxTier(), CommonConfigManager.Instance);
        if (!Arena.GetSkipPrepareAnimation() && best >= config.GetSkipArenaPrepareAnimationNeed())
        {
            Arena.SetSkipPrepareAnimation(true);
            Tell(TextId.ArenaSkipsPreparation, config.GetSkipArenaPrepareAnimationNeed(), 2);
        }
        else if (!Arena.GetShowSkipBattleDetailAnimationDialog() && Arena.IsCanTierSkipBattleDetailAnim())
        {
            Arena.SetSkipBattleDetailAnimation(true);
            Arena.SetShowSkipBattleDetailAnimationDialog(true);
            Tell(TextId.ArenaSkipsBattle, config.GetSkipArenaBattleAnimationNeed(), 3);
        }
    }

    private void Tell(int textId, int rank, int type)
    {
        if (Arena.IsUseVipSkipBattleDetailAnim()) return;

        ArenaCommonDialogPanel.Show(Texts.Get(TextId.ArenaSkipTitle), Texts.Get(textId, Arena.GetTierNameById(rank)), OfferSkipping);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.Arena_skip, type, 1);
    }
}
