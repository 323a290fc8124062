using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>The gift box that the day's rolls are filling, on the adventure board.</summary>
public sealed class AdventureGiftItem : Component
{
    private AdventureGift? gift;
    private int number;

    public Image Box = null!;
    public Image Fill = null!;
    public Text GiftProgressText = null!;
    public SceneObject ReadPoint = null!;

    /// <summary>Shows the first box that is not taken, and stays away when there is none.</summary>
    public void Show(List<AdventureGift> gifts)
    {
        var index = gifts.FindIndex(each => each.state != AdventureGiftStatus.Exchanged);
        Owner.SetActive(index >= 0);
        if (index < 0) return;

        (gift, number) = (gifts[index], index + 1);
        var needed = LocalModelManager.Instance.AdventureConfig_AdventureGiftDatas.GetBeanById(gift.id)?.CurrentGiftExchageNum ?? 1;
        GiftProgressText.Text = $"{gift.curNum}/{needed}";
        Fill.FillAmount = gift.curNum / (float)needed;
        ReadPoint.SetActive(gift.state == AdventureGiftStatus.CanExchange);
    }

    private void OnClickGiftBtn()
    {
        if (gift is not null) AdventureOffers.ShowGift(gift, number);
    }
}
