/*
 * Init keeps the reward and shows it as a level or as a player card. The claim button goes back to
 * the activity, while the enter button starts the level or opens the card tab of the player's own
 * profile. Both hide the panel and raise an event on PlayerData. ReturnToActivity serves claiming
 * and level starts alike.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Profile;
using Brenvale.Game.Puzzle;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Announces a level or player card from an activity's reward track.</summary>
public sealed class CommonLevelRewardPanel : LevelRewardPanel
{
    private CommonLevelRewardData? reward;

    public SceneObject Blueprint = null!;
    public SceneObject Brush = null!;
    public SceneObject CardStage = null!;
    public Image CardPicture = null!;
    public Text Hint = null!;
    public Text InLevelText = null!;

    public override void Init(object? data)
    {
        // Data of another type leaves the reward null: nothing is drawn and entering does nothing,
        // but claiming still closes the panel and reports id 0.
        reward = data as CommonLevelRewardData;
        if (reward?.RewardType == CommonLevelRewardType.Puzzle) ShowLevel((PuzzleName)reward.RewardId);
        else if (reward?.RewardType == CommonLevelRewardType.PlayerCard) ShowCard((GoodsType)reward.RewardId);
    }

    public override void OnClickGetRewardBtn()
    {
        ReturnToActivity();
        Panels.HideUI(GameState.CommonLevelRewardPanel);
        PlayerData.LevelRewardClosed.Raise(reward?.RewardId ?? 0);
    }

    public override void OnClickInLevelBtn()
    {
        // Stops a null reward and type None alike, before the event is raised or the panel hidden.
        if (reward is not { RewardType: not CommonLevelRewardType.None }) return;
        PlayerData.LevelRewardEntered.Raise();
        Panels.HideUI(GameState.CommonLevelRewardPanel);
        if (reward.RewardType == CommonLevelRewardType.PlayerCard)
        {
            // A card has no level to start, and returning here also skips ReturnToActivity, so the
            // activity's tab is left alone.
            OtherPlayerDataManager.Instance.JumpToMySelf(FromOtherWorldTabType.Card, EnterOtherWorldFuncType.Card);
            return;
        }

        PuzzleManager.Instance.StartPuzzle((PuzzleName)reward.RewardId);
        ReturnToActivity();
    }

    /// <summary>A card is ready to be used, so it has no plan and nothing to build.</summary>
    private void ShowCard(GoodsType card)
    {
        foreach (var part in new[] { Blueprint, LevelRewardIcon.Owner, Brush }) part.SetActive(false);
        CardStage.SetActive(true);
        LevelNameTxt.Text = PlayerHeadManager.Instance.GetPlayerCardNameByGoodsId(card);
        (Hint.Text, InLevelText.Text) = (Texts.Get(TextId.ShowCardOnProfile), Texts.Get(TextId.HaveALook));
        PlayerHeadManager.Instance.GetPlayerCardSpriteByGoodsId(card, picture =>
        {
            // The picture comes through a callback, by which time the image may be gone; a card
            // without a picture keeps the old one.
            if (picture != null && CardPicture != null) CardPicture.Sprite = picture;
        });
    }

    private void ReturnToActivity()
    {
        // A reward without an activity has no tab to select, and its level is not unlocked here.
        if (reward is not { ActivityType: not OverallActivityType.None }) return;
        var level = (PuzzleName)reward.RewardId;
        // Only a ChallengeStar level is unlocked at this point, and only if it is still locked.
        if (reward.ActivityType == OverallActivityType.ChallengeStar && !PlayerData.GetIsUnlocked(level))
            PlayerData.SetUnlockState(level, true);
        OverallActivityManager.Instance.SetToggleChange(reward.ActivityType);
    }
}
