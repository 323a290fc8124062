using System.Text.Json.Serialization;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>One floor of a ride with its cards. Which of them lies under the player's finger is decided when it is turned.</summary>
public sealed class FortuneFloorData
{
    /// <summary>The place of the card that the floor gives.</summary>
    private const int RewardIndex = 0;

    /// <summary>From 0.</summary>
    [JsonPropertyName("floorId")]
    public int FloorId { get; init; }

    [JsonPropertyName("itemDatas")]
    public List<FortuneItemData> ItemDatas { get; init; } = [];

    [JsonIgnore]
    public FortuneItemData Reward => ItemDatas[RewardIndex];

    /// <summary>All cards in random order, but the given one under the player's finger.</summary>
    public List<FortuneItemData> Turn(FortuneItemData card, int index)
    {
        var cards = ItemDatas.ToList();
        cards.Remove(card);
        cards.Shuffle();
        cards.Insert(Math.Clamp(index, 0, cards.Count), card);
        return cards;
    }

    /// <summary>Makes the first card that fits the reward; nothing changes when there is none.</summary>
    public void Favour(Predicate<FortuneItemData> fits)
    {
        var index = ItemDatas.FindIndex(fits);
        if (index > RewardIndex) ItemDatas.Swap(RewardIndex, index);
    }

    public void RemoveReward() => ItemDatas.RemoveAt(RewardIndex);

    internal static bool IsCharacterFrag(FortuneItemData card) =>
        card.ItemType != FortuneItemType.Puzzle && FragmentManager.Instance.IsCharacterFrag(card.ItemId);
}
