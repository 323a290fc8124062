/*
 * Shows a character's portrait and story, with a package of coins that can be claimed once. A tap
 * asks first, then ClaimReward pays through AddGoods and records the claim, and Refresh hides the
 * package when InfoRewardChanged is raised. ClaimReward is static because
 * CharacterDialogGetGoldCOINS pays through it too, so a change to it affects both dialogs.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Characters;

/// <summary>A character's story, with coins for reading it.</summary>
public sealed class CharacterArchivesPanel : CharacterDialog
{
    public CharacterPortrait CharacterHeadIcon = null!;
    public Text CharacterName = null!;
    public Text BasicInformationInfo = null!;
    public Text PersonalityTraitsInfo = null!;
    public Text InterestsAndHobbiesInfo = null!;
    public SceneObject Package = null!;

    private CharacterData? currentData;

    protected override GameState State => GameState.CharacterArchivesPanel;

    public override void Init(object? data)
    {
        if (CharacterUi.RecordOf(data) is not { } character) return;
        currentData = character;
        CharacterHeadIcon.Show(CharacterPictures.Header(character, character.CharacterLevel));
        CharacterName.Text = character.GetName();
        BasicInformationInfo.Text = Story(character.BaseInfoId);
        PersonalityTraitsInfo.Text = Story(character.CharacterInfoId);
        InterestsAndHobbiesInfo.Text = Story(character.HobbyInfoId);
        Refresh();
    }

    /// <summary>
    /// Comparing with true also covers a missing character, for whom the package stays hidden.
    /// </summary>
    public void Refresh() => Package.SetActive(currentData?.IsUnlocked() == true && !currentData.IsHadGetOpenInfoReward());

    public void OnClickGetPackage()
    {
        // The question and the claim share this local, so yes pays for the character that was
        // named even if Init has since shown another.
        if (currentData is not { } data) return;
        UIManager.Instance.ShowDialog(new(Texts.Get(TextId.ArchivesReward, data.GetName(), data.OpenInfoRewardCount))
        {
            YesText = Texts.Get(TextId.ArchivesClaim),
            OnYes = () => ClaimReward(data),
        });
    }

    /// <summary>The reward flag lets the server pay once, however often this is sent.</summary>
    internal static void ClaimReward(CharacterData data) => PlayerDataManager.Instance.AddGoods(
        GoodsType.Coin, data.OpenInfoRewardCount, scene: (int)ThinkingCoinsProductScene.Coins_CollectCharacterScene,
        callBack: isAdded =>
        {
            // Two requests can both be answered; once the first answer has recorded the claim, the
            // second plays no sound and records nothing.
            if (!isAdded || data.IsHadGetOpenInfoReward()) return;
            HomeUi.PlaySound("coins");
            Characters.RecordGetOpenInfoRewardById(data.Id);
        },
        rewardFlag: new AddGoodsFlagData((int)AddGoodsFlagType.Charactor, data.Id, 0));

    protected override void OnCreated() => this.Listen(Characters.InfoRewardChanged, _ => Refresh());

    private static string Story(int textId) => CharacterUi.Lines(textId).Replace("\\u3000", "\u3000", StringComparison.Ordinal);
}
