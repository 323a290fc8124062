using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Characters;

/// <summary>A character's story, with coins for reading it.</summary>
public sealed class CharacterArchivesPanel : CharacterDialog
{
    public CharacterPortrait characterHeadIcon = null!;
    public Text characterName = null!;
    public Text basicInformationInfo = null!;
    public Text personalityTraiitsInfo = null!;
    public Text interestsAndBobbiesInfo = null!;
    public SceneObject package = null!;

    private CharactorData? currentData;

    protected override GameState State => GameState.CharacterArchivesPanel;

    public override void Init(object? data)
    {
        if (CharacterUi.RecordOf(data) is not { } character) return;
        currentData = character;
        characterHeadIcon.Show(CharactorPictures.Header(character, character.CharactorLevel));
        characterName.Text = character.GetName();
        basicInformationInfo.Text = Story(character.BaseInfoId);
        personalityTraiitsInfo.Text = Story(character.CharacterInfoId);
        interestsAndBobbiesInfo.Text = Story(character.HobbyInfoId);
        Refresh();
    }

    public void Refresh() => package.SetActive(currentData?.IsUnLocked() == true && !currentData.IsHadGetOpenInfoReward());

    public void OnClickGetPackage()
    {
        if (currentData is not { } data) return;
        UIManager.Instance.ShowDialog(new(Texts.Get(TextId.ArchivesReward, data.GetName(), data.OpenInfoRewardCount))
        {
            YesText = Texts.Get(TextId.ArchivesClaim),
            OnYes = () => ClaimReward(data),
        });
    }

    /// <summary>The reward flag lets the server pay once, however often this is sent.</summary>
    internal static void ClaimReward(CharactorData data) => PlayerDataManager.Instance.AddGoods(
        GoodsType.Coin, data.OpenInfoRewardCount, scene: (int)ThinkingCoinsProductScene.Coins_CollectCharacterScene,
        callBack: isAdded =>
        {
            if (!isAdded || data.IsHadGetOpenInfoReward()) return;
            HomeUi.PlaySound("coins");
            Characters.RecordGetOpenInfoRewardById(data.Id);
        },
        rewardFlag: new AddGoodsFlagData((int)AddGoodsFlagType.Charactor, data.Id, 0));

    protected override void OnCreated() => this.Listen(Characters.CharacterInfoRewardStateChange, _ => Refresh());

    private static string Story(int textId) => CharacterUi.Lines(textId).Replace("\\u3000", "\u3000", StringComparison.Ordinal);
}
