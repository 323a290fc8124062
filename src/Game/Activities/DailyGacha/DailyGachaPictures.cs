using System.Globalization;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;
using Brenvale.Game.Pets;
using Brenvale.Game.Player;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The pictures of the daily gacha's kits and characters.</summary>
internal static class DailyGachaPictures
{
    public static Sprite? Backdrop(Kit kit) => Resources.Load<Sprite>($"TextureUI/Activity/DailyGacha/Other/Bg_{kit}");

    /// <summary>Hides the picture for a kit without a character.</summary>
    public static void ShowFullBody(this RewardPicture picture, CharactorData? character) =>
        picture.ShowPortrait(character is null ? null : CharactorPictures.FullBody(character));

    public static void ShowPortrait(this RewardPicture picture, string? name)
    {
        picture.Owner.SetActive(name is not null);
        if (name is not null) picture.ShowBundle(name, name);
    }
}
