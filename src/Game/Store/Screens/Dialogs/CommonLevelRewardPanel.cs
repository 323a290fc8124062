using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Player;
using Brenvale.Game.Profile;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Announces a level or player card from an activity's reward track.</summary>
public sealed class CommonLevelRewardPanel : LevelRewardPanel
{
    private CommonLevelRewardData? reward;

    public override void Init(object? data)
    {
        reward = data as CommonLevelRewardData;
        levelNameTxt.Owner.SetActive(reward?.RewardType == CommonLevelRewardType.Puzzle);
        if (reward?.RewardType == CommonLevelRewardType.Puzzle) ShowLevel((PuzzleName)reward.RewardId);
        else if (reward?.RewardType == CommonLevelRewardType.PlayerCard)
            PlayerHeadManager.Instance.GetPlayerCardSpriteByGoodsId((GoodsType)reward.RewardId, ShowCard);
    }

    public override void OnClickGetRewardBtn()
    {
        ReturnToActivity();
        Panels.HideUI(GameState.CommonLevelRewardPanel);
        PlayerData.OnCommonLevelRewardUiCloseAction.Raise(reward?.RewardId ?? 0);
    }

    public override void OnClickInLevelBtn()
    {
        if (reward is not { RewardType: not CommonLevelRewardType.None }) return;
        PlayerData.OnCommonLevelRewardClickInLevelAction.Raise();
        Panels.HideUI(GameState.CommonLevelRewardPanel);
        if (reward.RewardType == CommonLevelRewardType.PlayerCard)
        {
            OtherPlayerDataManager.Instance.JumpToMySelf(FromOtherWorldTabType.Card, EnterOtherWorldFuncType.Card);
            return;
        }

        PuzzleManager.Instance.StartPuzzle((PuzzleName)reward.RewardId);
        ReturnToActivity();
    }

    private void ShowCard(Sprite? card)
    {
        if (card != null && levelRewardIcon != null) levelRewardIcon.Get<Image>()!.Sprite = card;
    }

    private void ReturnToActivity()
    {
        if (reward is not { ActivityType: not OverallActivityType.None }) return;
        var level = (PuzzleName)reward.RewardId;
        if (reward.ActivityType == OverallActivityType.ChallengeStar && !PlayerData.GetIsUnLock(level))
            PlayerData.SetUnLockState(level, true);
        OverallActivityManager.Instance.SetToggleChange(reward.ActivityType, false);
    }
}
