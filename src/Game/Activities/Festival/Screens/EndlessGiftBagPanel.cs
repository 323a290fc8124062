using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Pets;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The chain of gift bags on a long cord. It shows a few bags ahead of the player.</summary>
public sealed class EndlessGiftBagPanel : Component
{
    private const int FirstShown = 4;

    /// <summary>Where the reports say that things for the home came from.</summary>
    private const int FromFestival = 1;

    /// <summary>Hidden; every bag is a copy of it.</summary>
    public EndlessGiftBagItem Bag = null!;
    public ScrollView ScrollRect = null!;
    public Text Title = null!;

    private int shownNext = -1;

    private static FestivalManager Festival => FestivalManager.Instance;

    /// <summary>Bags are sold while the first tab runs; later it shows only one that is free or paid for.</summary>
    public void IntGiftBagData()
    {
        var isSelling = Festival.IsTab1Activated();
        var bags = Festival.Data.springGifts.FindAll(bag => isSelling || bag.state == SpringGiftState.CanGet);
        Owner.SetActive(bags.Count > 0);
        Title.Text = Texts.Get(isSelling ? TextId.FestivalBags : TextId.FestivalLastBag);
        var next = bags.FindIndex(bag => bag.state is SpringGiftState.CanBuy or SpringGiftState.CanGet);
        var count = next < 0 ? bags.Count : Math.Min(FirstShown + next / 2 * 2, bags.Count);
        Bag.ShowCopies(bags.Take(count).Index(), (cell, bag) =>
        {
            cell.Owner.Name = $"Bag{bag.Index + 1}";
            cell.InitBagItem(bag.Item, isLast: bag.Index == bags.Count - 1, OnOpened);
        });
        if (next == shownNext) return;

        shownNext = next;
        ScrollRect.Centre(next < 0 ? count - 1 : next, count);
    }

    protected override void OnCreated() => this.Listen(Festival.EntranceChanged, IntGiftBagData);

    protected override void OnStart() => this.OpenInSteps(IntGiftBagData);

    /// <summary>A thing for the pets' home has a screen of its own.</summary>
    private static void OnOpened(ResUnlockGiftData reply)
    {
        HomeNews.Mark(reply.rewardItemList.ConvertAll(item => (GoodsType)item.itemId), FromFestival);
        if (reply.rewardItemList is [var only] && HomeNews.KindOf((GoodsType)only.itemId) != PetHomeLevelRewardType.None)
            UIManager.Instance.ShowUIWithInputData(GameState.FestivalLevelRewardPanel, UIGroup.SECOND, only);
        else FestivalRoutes.ShowRewards(FestivalAllRewardData.Of(reply.rewardItemList, () => FestivalBox.OfferHeld()));
    }
}
