/*
 * Fills the card of one side of a finished battle. ArenaResultPanel calls SetData once for each
 * side with the two scores swapped, so each card knows its opponent. Player, model and character
 * come from the side's own score, while the other score serves only for the arrows.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>One side of a battle on its result. On the player's own, arrows mark what was weaker than the opponent's.</summary>
public sealed class BattleResultPlayerInfoController : Component
{
    public PlayerAvatar Avatar = null!;
    public Text UserNameTxt = null!;
    public Text TotalScoreText = null!;
    public RewardPicture PuzzleImg = null!;
    public Text PuzzleNameTxt = null!;
    public Image RarityImg = null!;
    public TagController ModelTag = null!;
    public SceneObject CharacterCard = null!;
    public CharacterPortrait CharacterImg = null!;
    public Text CharacterNameTxt = null!;
    public TagController CharacterTag = null!;
    public Text PowerText = null!;
    public Text GardenText = null!;
    public Text TagText = null!;
    public Text TimeScoreTxt = null!;

    /// <summary>Of power, garden, tags and time.</summary>
    public List<SceneObject> Arrows = [];

    public void SetData(MatchScoreData scoreData, bool isMySelf, MatchScoreData otherScoreData, bool isWin)
    {
        if (isMySelf) Avatar.ShowOwn();
        else Avatar.Show(scoreData.avatar, scoreData.avatarFrame);
        UserNameTxt.Text = NameOf(scoreData, isMySelf);
        // The fraction is cut off, not rounded: 1234.9 shows as 1234.
        TotalScoreText.Text = Texts.Number((int)scoreData.totalScore);
        TotalScoreText.Alpha = isWin ? 1 : 0.7f;
        ShowModel((PuzzleName)scoreData.modelId);
        ShowCharacter(scoreData);
        PowerText.Text = Texts.Number(scoreData.totalBuildPower);
        GardenText.Text = ArenaPowerBox.Percent(scoreData.treeAddRate);
        TagText.Text = ArenaPowerBox.Percent(scoreData.titleAddRate);
        TimeScoreTxt.Text = ArenaScores.Time(scoreData);
        // The order must be that of Arrows, which may hold four at most. With a power of 5200
        // against 5100 and a time score of 80 against 95, the first arrow stays hidden and the
        // fourth shows. Equal figures get none.
        bool[] isWeaker =
        [
            scoreData.totalBuildPower < otherScoreData.totalBuildPower, scoreData.treeAddRate < otherScoreData.treeAddRate,
            scoreData.titleAddRate < otherScoreData.titleAddRate, scoreData.timeScore < otherScoreData.timeScore,
        ];
        // The opponent's card goes through the loop too, so that its arrows are turned off.
        for (var i = 0; i < Arrows.Count; i++) Arrows[i].SetActive(isMySelf && isWeaker[i]);
    }

    /// <summary>
    /// The player's own name comes from the local data rather than from the battle's score.
    /// </summary>
    internal static string NameOf(MatchScoreData side, bool isOwn) => isOwn
        ? ProfileUi.ShownName(PlayerDataManager.Instance.GetPlayerName(), ProfileUi.MyId)
        : ProfileUi.ShownName(side.name, side.userId);

    private void ShowModel(PuzzleName model)
    {
        PuzzleImg.ShowLevel(model);
        PuzzleNameTxt.Text = LevelNames.Of(model);
        RarityImg.Sprite = RarityManager.Instance.GetRaritySpriteByPuzzleName(model);
        // Without a picture for the rarity the image is switched off.
        RarityImg.Enabled = RarityImg.Sprite != null;
        // Only the first tag is shown; a model without tags hides the place for it.
        if (LevelTagManager.Instance.GetLevelTagsByLevelId(model) is [var tag, ..]) ModelTag.SetData(tag);
        else ModelTag.Hide();
    }

    private void ShowCharacter(MatchScoreData side)
    {
        // Set afresh before the level is appended below, so a second call doesn't pile up levels.
        // It also stays as the text when there is no character.
        CharacterNameTxt.Text = ArenaScores.CharacterOf(side);
        // Ids below 1 mean no character and aren't looked up; the card is hidden then.
        var character = side.charactorId > 0 ? CharacterDataManager.Instance.GetCharacterDataById(side.charactorId) : null;
        CharacterCard.SetActive(character is not null);
        if (character is null) return;

        CharacterNameTxt.Text += $"  {Texts.Get(TextId.KitCharacterLevel, side.charactorLevel)}";
        CharacterTag.SetData(character.SpecialId);
        CharacterImg.Show(CharacterPictures.Header(character, side.charSecond == 1 ? CharacterForm.Second : CharacterForm.First));
    }
}
