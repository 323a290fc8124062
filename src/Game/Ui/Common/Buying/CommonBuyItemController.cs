using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>What one product looks like in the panel that sells it.</summary>
public sealed class CommonBuyItemController : Component
{
    public Text? ItemTitleText;
    public Text? ItemDescText;
    public SceneObject? DiscountObj;
    public Text? DiscountTxt;

    /// <summary>The first count says that the player gets it.</summary>
    public bool IsShowItemCount0Desc;

    /// <summary>The places for up to three things, each with an Icon and a Count.</summary>
    public SceneObject[] Items = [];

    public void Init(CommonBuyData data)
    {
        if (ItemTitleText != null) ItemTitleText.Text = data.Title;
        if (ItemDescText != null) ItemDescText.Text = data.Desc;
        ItemDescText.OrNone()?.Owner.SetActive(data.Desc != "");
        int[] counts = [data.FirstItemCount, data.SecondItemCount, data.ThirdItemCount];
        for (var i = 0; i < Items.Length; i++) ShowItem(i, counts[i], data.SpArr?.ElementAtOrDefault(i));
        DiscountObj.OrNone()?.SetActive(data.DiscountNum > 0);
        if (DiscountTxt != null) DiscountTxt.Text = Texts.Percent(data.DiscountNum);
    }

    private void ShowItem(int index, int count, Sprite? picture)
    {
        var item = Items[index];
        var verb = index == 0 && IsShowItemCount0Desc ? Texts.Get(TextId.Get) : "";
        item.SetActive(count > 0);
        item.FindDeep("Count")!.Get<Text>()!.Text = verb + Texts.Times(count);
        if (picture is not null) item.FindDeep("Icon")!.Get<Image>()!.Sprite = picture;
    }
}
