/*
 * Shows one of two lists that CharacterGuideManager holds, chosen by the piece type given to Init.
 * A tap on close sends icons for the listed goods to the top bar, and FlyAnimationEnd decides what
 * follows. It either hands over to the next return dialog or empties both lists, closes and raises
 * ReturnDialogEnded. Two flags make repeated taps and repeated arrivals harmless to that sequence.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>Lists the pieces or crystals that the server has handed back, and flies them to the player's picture.</summary>
public sealed class CharactorReturnPieceDialog : CharacterDialog
{
    public Text ContextText = null!;
    public SceneObject ItemList = null!;

    private ReturnPieceType pieceType;
    private bool isClosing;
    private bool hasEnded;

    protected override GameState State => GameState.CharactorReturnPieceDialog;

    private static CharacterGuideManager Guide => CharacterGuideManager.Instance;

    private List<CBagItem> Items => pieceType == ReturnPieceType.Piece ? Guide.PieceItemList : Guide.AstrologyItemList;

    public override void Init(object? data)
    {
        // An input of another type, or null, becomes None, which Items and the text below treat
        // like crystals.
        pieceType = data as ReturnPieceType? ?? ReturnPieceType.None;
        var text = pieceType == ReturnPieceType.Piece ? TextId.ReturnedPieces : TextId.ReturnedCrystals;
        var name = ProfileUi.ShownName(PlayerDataManager.Instance.GetPlayerName(), ProfileUi.MyId);
        ContextText.Text = CharacterUi.Lines(text, name);
        GoodsTile.Fill(ItemList, [.. Items.Select(item => ((GoodsType)item.itemId, item.itemNum))]);
    }

    public void OnCloseBtnClickBack()
    {
        if (isClosing) return;
        isClosing = true;
        // Goods without a flying icon map to null, and OfType drops them: three goods with one
        // unknown give two icons.
        List<CommonAnimationType> icons = [.. Items.Select(item => FlyingIconOf((GoodsType)item.itemId)).OfType<CommonAnimationType>()];
        // With nothing to fly, or no bar to fly to, no animation would report its end, so the
        // ending is called directly.
        if (icons.Count == 0 || App.Current.World.FindComponent<TopInfoUI>() is not { } bar) FlyAnimationEnd();
        else UIManager.Instance.ShowAnimation(icons, icons.ConvertAll(_ => bar.GetPlayerIconPos()), UIGroup.SECOND, FlyAnimationEnd);
    }

    private static CommonAnimationType? FlyingIconOf(GoodsType goods) => goods switch
    {
        GoodsType.YUKATE_First_Piece => CommonAnimationType.YUKATEICON,
        GoodsType.BEERGRIL_First_Piece => CommonAnimationType.BEERGRILICON,
        GoodsType.LILI_Firset_Piece => CommonAnimationType.LILIICON,
        GoodsType.Crystal_SSR_LS => CommonAnimationType.LSICON,
        GoodsType.Crystal_SSR_ZR => CommonAnimationType.ZRICON,
        _ => null,
    };

    /// <summary>The flight calls this for every kind that arrives.</summary>
    private void FlyAnimationEnd()
    {
        if (hasEnded) return;
        hasEnded = true;
        // Crystals still wait after the pieces, so the lists must stay filled for the next dialog
        // and ReturnDialogEnded is not raised yet.
        if (pieceType == ReturnPieceType.Piece && Guide.AstrologyItemList.Count > 0)
        {
            Guide.ShowNextReturnDialog();
            return;
        }

        (Guide.PieceItemList, Guide.AstrologyItemList) = ([], []);
        Close();
        // Raised last, so that listeners find both lists empty and the dialog already told to
        // close.
        Guide.ReturnDialogEnded.Raise();
    }
}
