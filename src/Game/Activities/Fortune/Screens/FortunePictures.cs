using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The pictures of what rides win.</summary>
internal static class FortunePictures
{
    private const string Icons = "TextureUI/Icon/Icon/";

    private static FortuneManager Tower => FortuneManager.Instance;

    /// <summary>A fragment, a piece of the character, or the bomb.</summary>
    public static Sprite? Of(int itemId) =>
        itemId == FortuneItemData.BombId ? Resources.Load<Sprite>(Icons + "icon_bomb.png")
        : Tower.GetIconName(itemId) is { Length: > 0 } icon ? Resources.Load<Sprite>(Icons + icon)
        : PieceOf((CharacterForm)FragmentManager.Instance.GetCharacterLevelByFragId(itemId));

    /// <summary>Shows the form of the tower's character whose pieces can be won now.</summary>
    public static void ShowCharacter(RewardPicture picture)
    {
        if (Tower.Character is not { } character) return;

        var body = CharacterPictures.FullBody(character, Tower.GetPieceForm());
        picture.ShowBundle(body, body);
    }

    /// <summary>The piece of a form of the tower's character.</summary>
    public static Sprite? PieceOf(CharacterForm form) =>
        Tower.Character is { } character ? RewardPicture.IconOf(character.GetPieceGoodsType(form)) : null;
}
