/*
 * Takes the ready characters from Init, names them all in one text and shows the picture of the
 * first. The goto button closes the dialog before it opens the characters panel at that same
 * character.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.SecondWorld;

/// <summary>Names the characters who can join after the first seven days, and leads to them.</summary>
public sealed class SevenSignCharPieceReceiveDialog : DataPanelBase
{
    public Text ContentText = null!;
    public RewardPicture Figure = null!;

    private List<CharacterData> characters = [];

    /// <param name="data">A <see cref="SevenSignCharPieceData"/>.</param>
    public override void Init(object? data)
    {
        // At least one ready character is required, because the picture below uses the first.
        if (data is not SevenSignCharPieceData { Ready.Count: > 0 } news) return;
        // Given is drawn from Ready, so equal counts mean that all got their pieces. With two
        // ready and one given, the text says they can join now.
        var isGift = news.Given.Count == news.Ready.Count;
        characters = news.Ready;
        var names = string.Join(" & ", characters.Select(character => character.GetName()));
        ContentText.Text = Texts.Get(isGift ? TextId.MorePiecesOf : TextId.CharacterCanJoinNow, names);
        var picture = CharacterPictures.FullBody(characters[0]);
        Figure.ShowBundle(picture, picture);
        HomeUi.PlaySound("cheer");
    }

    public override void Reset()
    {
    }

    public void OnGotoBtnClick()
    {
        OnCloseBtnClick();
        UIManager.Instance.ShowCharactersPanelByEnterType(characters.FirstOrDefault()?.Id ?? 0);
    }

    public void OnCloseBtnClick() => UIManager.Instance.HideUI(GameState.SevenSignCharPieceReceiveDialog);
}
