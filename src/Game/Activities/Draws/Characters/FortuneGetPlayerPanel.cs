/*
 * Presents a character with its piece count, then either unlocks it or leads to its page.
 * CharacterPrompts opens it with an array of id and form, from which OnStart fills the pictures
 * and texts. The button closes the panel first and lets JoinsForPieces choose: a character that
 * pieces alone unlock is requested at once, any other is shown on its page.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Shows a character whose pieces are complete, and leads to it. Its data is the id and, if wanted, the form.</summary>
public sealed class FortuneGetPlayerPanel : DrawPanel<object[]>
{
    public RewardPicture HeadImg = null!;
    public RewardPicture PieceImgObj = null!;
    public Text NumberText = null!;
    public Text NameText = null!;
    public Text Tip = null!;

    private int CharacterID => (int)Data[0];

    protected override void OnStart()
    {
        if (CharacterDataManager.Instance.GetCharacterDataById(CharacterID) is not { } character) return;

        // The pattern needs exactly two elements, the second a CharacterForm; an array with the id
        // alone gives None.
        var form = Data is [_, CharacterForm given] ? given : CharacterForm.None;
        var picture = CharacterPictures.FullBody(character, form);
        HeadImg.ShowBundle(picture, picture);
        PieceImgObj.ShowGoods(character.GetPieceGoodsType(form));
        NumberText.Text = Texts.Times(character.GetHadPieceCount(form));
        NameText.Text = character.GetName(form);
        Tip.Text = Texts.Get(TextId.PiecesComplete, NameText.Text);
        HomeUi.PlaySound("cheer");
    }

    /// <summary>
    /// Close() leads here, whereas the button below closes through HomeUi, so listeners should not
    /// count on this signal after that way out.
    /// </summary>
    protected override void OnClosedByPlayer() => GachaManager.Instance.UnlockScreenClosed.Raise();

    private void OnClickImmediatelyToBtn()
    {
        // A city's gifts would cover the character's page.
        var id = CharacterID;
        HomeUi.Close(GameState.FortuneGetPlayerPanel, GameState.CityGiftPanel);
        if (!JoinsForPieces(id))
        {
            UIManager.Instance.ShowCharactersPanelByEnterType(id);
            return;
        }

        // The gallery would only ask again what this dialog has asked.
        UIManager.Instance.ShowCharactersPanelByEnterType();
        RequestDialogs.WhenOnline(() => CharacterDataManager.Instance.RequestCharacterUnlock(id));
    }

    /// <summary>
    /// True for a locked character with enough pieces, unless it comes from the arena, a direct
    /// purchase or a level, or its unlock types begin with coins.
    /// </summary>
    private static bool JoinsForPieces(int id) =>
        CharacterDataManager.Instance.GetCharacterDataById(id) is { } character && !character.IsUnlocked() && character.IsCanUnlock()
        && character.GetManner is not (CharacterGetManner.Arena or CharacterGetManner.Direct_Purchase or CharacterGetManner.UnlockLevel)
        && character.NormalUnlockType is not [GoodsType.Coin, ..];
}
