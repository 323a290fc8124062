using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The pictures of the daily gacha's kits and characters.</summary>
internal static class DailyGachaPictures
{
    public static Sprite? Backdrop(Kit kit) => Resources.Load<Sprite>($"TextureUI/Activity/DailyGacha/Other/Bg_{kit}");

    /// <summary>Hides the picture for a kit without a character.</summary>
    public static void ShowFullBody(this RewardPicture picture, CharacterData? character) =>
        picture.ShowPortrait(character is null ? null : CharacterPictures.FullBody(character));

    public static void ShowPortrait(this RewardPicture picture, string? name)
    {
        picture.Owner.SetActive(name is not null);
        if (name is not null) picture.ShowBundle(name, name);
    }
}
