/*
 * Fills a template with a prize, and later swaps in what the prize was turned into. Show comes
 * first; ShowReplacement then changes picture, name, count and tags but leaves the rarity badge as
 * Show set it. Optional parts may be null and are skipped.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Shows a prize in whichever of these parts its template has.</summary>
public sealed class PrizeView : Component
{
    public RewardPicture RewardImage = null!;
    public Text RewardNameText = null!;
    public Text? ItemNumText;
    public Image? RarityImg;

    /// <summary>Holds as many level tags as are to be shown.</summary>
    public SceneObject? Tags;

    public void Show(Prize prize)
    {
        prize.ShowIn(RewardImage);
        RewardNameText.Text = prize.Name;
        // A single level or piece gets no count, while three pieces do; other goods show theirs
        // even when it is 1.
        ItemNumText.OrNone()?.Text = prize is { IsCollectible: true, Item.typeValue: <= 1 } ? "" : Texts.Times(prize.Item.typeValue);
        ShowRarity(prize.Rarity is { } rarity and >= 0 ? RarityManager.Instance.GetKitRarityIconSpriteByRarityLevel(rarity) : null);
        ShowTags(prize.Tags);
    }

    /// <summary>Shows what a repeated level or a flower was turned into.</summary>
    public void ShowReplacement(Prize prize)
    {
        // Needs a prize that became a crystal or flowers, which PrizeCard.Replace checks. Each
        // case keeps its goods and its count in different fields of the item.
        var goods = (GoodsType)(prize.BecameCrystal ? prize.Item.typeIdToId : prize.Item.oldIdAndNewId);
        RewardImage.ShowGoods(goods);
        RewardNameText.Text = GoodItemsManager.Instance.GetIconName(goods);
        ItemNumText.OrNone()?.Text = Texts.Times(prize.BecameCrystal ? prize.Item.typeValue : prize.Item.flowerSum);
        ShowTags([]);
    }

    private void ShowRarity(Sprite? badge)
    {
        if (RarityImg == null) return;

        RarityImg.Sprite = badge;
        RarityImg.Owner.SetActive(badge != null);
    }

    private void ShowTags(List<int> tags)
    {
        if (Tags == null) return;

        foreach (var (index, slot) in Tags.Children.Index())
        {
            // Slots beyond the end of the list read 0 and are hidden; tags beyond the last slot
            // are dropped.
            if (tags.ElementAtOrDefault(index) is > 0 and var tag) slot.Get<TagController>()!.SetData(tag);
            else slot.SetActive(false);
        }
    }
}
