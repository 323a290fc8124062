namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>One edition of a stair event or climb tower, read from its table.</summary>
/// <param name="Rules">The text of its rules.</param>
/// <param name="Stairs">The ids of its stairs, the lowest first.</param>
internal sealed record StairActivityRow(int Id, int KitId, int Rules, List<int> Stairs)
{
    /// <summary>The text of its kit's name.</summary>
    public int NameId { get; init; }

    public int MusicId { get; init; }

    public bool HasRankList { get; init; }

    /// <summary>The prizes of its rank list, as in "1:IconBg105".</summary>
    public string RankPrizes { get; init; } = "";

    /// <summary>The <see cref="PayProductEnum"/> of its whole kit; 0 or less for none.</summary>
    public int Product { get; init; }

    /// <summary>0 sells the kit for money, 1 for diamonds.</summary>
    public int BuyType { get; init; }

    /// <summary>The item of the diamond price table.</summary>
    public int BuyValueId { get; init; }

    /// <summary>The character whose pieces its cards bring; 0 for none.</summary>
    public int Character { get; init; }
}
