/*
 * Fills one row of the waiting tokens from a score entry. RefreshUI sets the score and number,
 * then reads the entry's id as a level or as character pieces; both ways end in Label, which sets
 * name, rarity and tag.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>One level, or one character's pieces, with the tokens that it earned.</summary>
public sealed class LimitedCollectGetPointItem : Component
{
    public RewardPicture PuzzleImage = null!;
    public Text NameText = null!;
    public Text PieceNumText = null!;
    public Text ScoreText = null!;
    public Image RarityImage = null!;
    public TagController TagImage = null!;

    public void RefreshUI(LimitedCollectScoreData source)
    {
        ScoreText.Text = "+" + Texts.Number(source.score);
        PieceNumText.Text = source.type == LimitedCollectScoreData.Pieces ? Texts.Times(source.num) : "";
        // Any type but Level is treated as pieces, so a new type would have its id read as goods.
        if (source.type == LimitedCollectScoreData.Level) ShowLevel((PuzzleName)source.id);
        else ShowPieces((GoodsType)source.id);
    }

    private void ShowLevel(PuzzleName level)
    {
        PuzzleImage.ShowLevel(level);
        // Only the first tag is shown; a level without tags gives 0, which hides the tag.
        var tag = LevelTagManager.Instance.GetLevelTagsByLevelId(level).FirstOrDefault();
        Label(LevelNames.Of(level), RarityManager.Instance.GetRarityIconSpriteByPuzzleName(level), tag);
    }

    private void ShowPieces(GoodsType pieces)
    {
        PuzzleImage.ShowGoods(pieces);
        // The form found along with the character selects its name. If no character belongs to the
        // pieces, the name is empty and rarity and tag are hidden.
        var character = CharacterDataManager.Instance.GetCharacterByPieceTypeOutLevel(pieces, out var form);
        var rarity = character is null
            ? null
            : RarityManager.Instance.GetKitRarityIconSpriteByRarityLevel((RarityLevel)character.RarityLevel);
        Label(character?.GetName(form) ?? "", rarity, character?.SpecialId ?? 0);
    }

    private void Label(string name, Sprite? rarity, int tag)
    {
        (NameText.Text, RarityImage.Sprite) = (name, rarity);
        RarityImage.Owner.SetActive(rarity != null);
        if (tag > 0) TagImage.SetData(tag);
        else TagImage.Hide();
    }
}
