using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>One level, or one character's pieces, with the tokens that it earned.</summary>
public sealed class LimitedCollectGetPointItem : Component
{
    public RewardPicture puzzleImage = null!;
    public Text nameText = null!;
    public Text pieceNumText = null!;
    public Text scoreText = null!;
    public Image rarityImage = null!;
    public TagController tagImage = null!;

    public void RefreshUI(LimitedCollectScoreData source)
    {
        scoreText.Text = "+" + Texts.Number(source.score);
        pieceNumText.Text = source.type == LimitedCollectScoreData.Pieces ? Texts.Times(source.num) : "";
        if (source.type == LimitedCollectScoreData.Level) ShowLevel((PuzzleName)source.id);
        else ShowPieces((GoodsType)source.id);
    }

    private void ShowLevel(PuzzleName level)
    {
        puzzleImage.ShowLevel(level);
        var tag = LevelTagManager.Instance.GetLevelTagsByLevelId(level).FirstOrDefault();
        Label(LevelNames.Of(level), RarityManager.Instance.GetRarityIconSpriteByPuzzleName(level), tag);
    }

    private void ShowPieces(GoodsType pieces)
    {
        puzzleImage.ShowGoods(pieces);
        var character = CharactorDataManager.Instance.GetCharactorByPieceTypeOutLevel(pieces, out var form);
        var rarity = character is null
            ? null
            : RarityManager.Instance.GetKitRarityIconSpriteByRarityLevel((RarityLevel)character.RarityLevel);
        Label(character?.GetName(form) ?? "", rarity, character?.SpecailId ?? 0);
    }

    private void Label(string name, Sprite? rarity, int tag)
    {
        (nameText.Text, rarityImage.Sprite) = (name, rarity);
        rarityImage.Owner.SetActive(rarity != null);
        if (tag > 0) tagImage.SetData(tag);
        else tagImage.Hide();
    }
}
