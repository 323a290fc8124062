/*
 * Builds the settings screen and keeps it current. ShowContent redraws the languages and all rows;
 * it runs at the start and again when the language, the player's data or, on phone login channels,
 * the login changes. The panel also listens for redeemed codes and turns the gift into a reward
 * display, so ExchangeCodePanel needs no knowledge of it.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Protocol;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>The settings, with the entries of the release channel.</summary>
public sealed class SettingPanel : Component
{
    private const int GoodsReward = 1;
    private const int LevelReward = 2;

    public SceneObject Inventory = null!;
    public SceneObject Language = null!;
    public SceneObject Languages = null!;
    public SceneObject LanguageArrow = null!;
    public LanguageChoice LanguageBtn = null!;
    public SceneObject AppRegistrationObj = null!;

    public void CloseBtnCallBack() => Panels.HideUI(GameState.Setting);

    public void OnRegistrationLinkBtnClick() => HttpUrlConfig.OpenURL(KitSettings.AppRegistrationPage);

    /// <summary>Unfolds the list of languages, or folds it again.</summary>
    public void LanguageBtnCallBack() => ShowLanguages(!Languages.ActiveSelf);

    protected override void OnStart()
    {
        AppRegistrationObj.SetActive(CNChannelTools.Instance.IsXiaoMiChannel());
        ShowContent();
        this.Listen(LanguageManager.LanguageChanged, ShowContent);
        this.Listen(Me.DataLoaded, ShowContent);
        this.Listen(Me.CodeExchanged, OnCodeExchanged);
        this.Listen(KeepAccountSDKDataManagerNew.LoggedIn, () =>
        {
            // On a phone login channel the login can change the account row, so the panel stays
            // open and is redrawn. On other channels it closes.
            if (CNChannelTools.Instance.IsPhoneLoginChannel()) ShowContent();
            else CloseBtnCallBack();
        });
    }

    private void ShowLanguages(bool isOpen)
    {
        Languages.SetActive(isOpen);
        LanguageArrow.LocalAngles = new(0, 0, isOpen ? 90 : -90);
    }

    private static void OnCodeExchanged(ExchangeCodeRes reply)
    {
        // Only a successful reply that carries a gift goes on, and the pattern also covers a null
        // reply.
        if (reply is not { code: NetWorkErrorCode.OK, data: { } gift }) return;

        // Reward types other than goods and levels are dropped here, since Describe would treat
        // them as goods.
        var rewards = gift.rewardList.Where(reward => reward.rewardType is GoodsReward or LevelReward).Select(Describe).ToList();
        if (rewards.Count == 0) return;

        Panels.ShowUIWithInputData(
            GameState.CommonRewardInfoPanel, UIGroup.SECOND, new CommonRewardInfoParam { CommonRewardInfoDatas = rewards });
    }

    /// <summary>
    /// A typeIdToId of 1 or more names a new item to show with the reward. For example, goods 5
    /// with value 3, typeIdToId 8 and typeIdToNum 20 show as 3 of item 5 with new item 8 and new
    /// number 20; with typeIdToId 0 only the first part remains. For a level the new number is 1.
    /// </summary>
    private static CommonRewardInfoData Describe(CDKReward reward)
    {
        var (type, count) = reward.rewardType == LevelReward
            ? (CommonRewardInfoType.Puzzle, 1)
            : (CommonRewardInfoType.Goods, reward.typeIdToNum);
        var plain = new CommonRewardInfoData(type, reward.typeId, reward.typeValue);
        return reward.typeIdToId < 1 ? plain : plain with { newItemId = reward.typeIdToId, newNum = count };
    }

    private void ShowContent()
    {
        // Each redraw folds the list, so it also closes once a language has been chosen.
        ShowLanguages(false);
        LanguageBtn.ShowCopies(SpokenLanguages.All, (choice, language) => choice.Show(language));
        // The text object is looked up by name, so it must keep the name ValueText in the
        // template.
        Language.FindDeep("ValueText")!.Get<Text>()!.Text = SpokenLanguages.NameOf(LanguageManager.Instance.GetCurrentLanguage());
        foreach (var entry in Inventory.GetAllBelow<SettingFuncItem>(true))
        {
            // Visibility is decided again on each redraw, so a row can appear or vanish when the
            // settings behind it change.
            entry.Owner.SetActive(SettingEntries.IsShown(entry.FuncType));
            entry.RefreshContent();
        }
    }
}
