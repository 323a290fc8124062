using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Activities.Workshop;

namespace Brenvale.Game.Activities.Hub;

/// <summary>What VIP brings in one activity.</summary>
/// <param name="Picture">A sprite; the dialog shows it before a ground of the colour <paramref name="Tone"/>.</param>
/// <param name="Perks">One line each.</param>
/// <param name="GiftKey">Where the player's save notes that the gift was taken; nothing for an activity without a gift.</param>
internal sealed record ActivityVipPerk(string Picture, string Tone, string Perks, string? GiftKey = null)
{
    /// <summary>The perk as a number, to be read at a glance.</summary>
    public string Headline { get; init; } = "";

    /// <summary>The gift's key notes this. An activity that gives one in each of its rounds names the round.</summary>
    public int Edition { get; init; } = 1;

    private static int Seconds => ChallengeStarManager.Instance.GetVipExtraTimeValue();

    private static int Energy => TreasureHuntManager.Instance.GetEnergyNumEveryDayByVip();

    public static ActivityVipPerk? Of(VipEnterType activity) => activity switch
    {
        VipEnterType.Puzzle => Jigsaw(8),
        VipEnterType.PuzzleDiversified => Jigsaw(7),
        VipEnterType.Climb => Climb("ClimbTowerFragmentVipIsGetDateKeyDateKey_79"),
        VipEnterType.ClimbTowerDiversified => Climb("ClimbTowerDiversifiedtVipIsGetDateKeyDateKey_80"),
        VipEnterType.ClimbTowerAroundWorld => Climb("AroundWorldVipIsGetDateKeyDateKey_1"),
        VipEnterType.WorkShop => new(
            "icons/hammer", "gold", Texts.Get(TextId.VipPerkPieces), $"WorkShopVipIsGetDateKey_{WorkShopManager.Instance.WorkShopId}"),
        VipEnterType.KitPuzzle => new("icons/wand", "purple", Texts.Get(TextId.VipPerkKit)),
        VipEnterType.GraffitiChamber =>
            new("icons/brush", "red", Texts.Get(TextId.VipPerkBrushes), "GraffitiChamberVipIsGetDateKey_67"),
        VipEnterType.CombosPop => new("icons/bolt", "purple", Texts.Get(TextId.VipPerkPieces), "CombosPopVipIsGetDateKey_25"),
        VipEnterType.TreasureHunt => new(
            "TextureUI/Icon/Icon/icon_energy.png", "green", Texts.Get(TextId.VipPerkEnergy, Energy), "TreasureHuntVipIsGetDateKey_24"),
        VipEnterType.Adventure => new(
            "TextureUI/Icon/Icon/icon_dice.png",
            "green",
            Texts.Get(TextId.MoreDice, Texts.Get(TextId.DiceInPerk)),
            "AdventureVipIsGetDateKey_3"),
        VipEnterType.ChallengeStar => new("icons/star", "blue", Texts.Get(TextId.VipPerkSeconds, Seconds), "ChallengeStarVipIsGetDateKey_4")
        {
            Headline = U2TimeUtils.ExtraTime(Seconds),
            Edition = ChallengeStarManager.Instance.Round,
        },
        _ => null,
    };

    private static ActivityVipPerk Climb(string giftKey) => new("icons/tower", "blue", Texts.Get(TextId.VipPerkClimb), giftKey);

    private static ActivityVipPerk Jigsaw(int id) => new(
        "icons/puzzle",
        "green",
        $"{Texts.Get(TextId.VipPerkPieces)}\n{Texts.Get(TextId.VipPerkTickets)}",
        $"LasVegasVipIsGetDateKeyDateKey_{id}");
}
