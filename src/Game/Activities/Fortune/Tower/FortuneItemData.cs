using System.Text.Json.Serialization;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>One card or reward of the fortune tower.</summary>
/// <param name="ItemId">A fragment, a level for a model, or <see cref="BombId"/>.</param>
/// <param name="ItemRate">On a safe floor how likely the card is won; for the character's piece at the top its chance.</param>
public readonly record struct FortuneItemData(
    [property: JsonPropertyName("itemId")] int ItemId,
    [property: JsonPropertyName("itemCount")] int ItemCount,
    [property: JsonPropertyName("itemRate")] decimal ItemRate = 0,
    [property: JsonPropertyName("itemType")] FortuneItemType ItemType = FortuneItemType.Common)
{
    public const int BombId = -1;

    public static FortuneItemData Bomb => new(BombId, 1);

    /// <summary>Stands among the cards of the first floors, which have no bomb. Nobody wins it.</summary>
    public static FortuneItemData NoBomb => new((int)Characters.FragmentType.Fortune_Cmn1_SilverCoin, 5);

    [JsonIgnore]
    public bool IsBomb => ItemId == BombId;

    public FortuneItemData Scaled(float factor) => this with { ItemCount = (int)MathF.Round(ItemCount * factor) };
}
