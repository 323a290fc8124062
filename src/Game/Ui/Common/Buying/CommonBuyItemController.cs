using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>What one product looks like in the panel that sells it.</summary>
public sealed class CommonBuyItemController : Component
{
    public Text? item_title;
    public Text? item_Desc;
    public SceneObject? discountObj;
    public Text? discountTxt;

    /// <summary>The first count says that the player gets it.</summary>
    public bool isShowItemCount0Desc;

    /// <summary>The places for up to three things, each with an Icon and a Count.</summary>
    public SceneObject[] items = [];

    public void Init(CommonBuyData data)
    {
        if (item_title != null) item_title.Text = data.title;
        if (item_Desc != null) item_Desc.Text = data.desc;
        item_Desc.OrNone()?.Owner.SetActive(data.desc != "");
        int[] counts = [data.itemCount_0, data.itemCount_1, data.itemCount_2];
        for (var i = 0; i < items.Length; i++) ShowItem(i, counts[i], data.spArr?.ElementAtOrDefault(i));
        discountObj.OrNone()?.SetActive(data.discountNum > 0);
        if (discountTxt != null) discountTxt.Text = Texts.Percent(data.discountNum);
    }

    private void ShowItem(int index, int count, Sprite? picture)
    {
        var item = items[index];
        var verb = index == 0 && isShowItemCount0Desc ? Texts.Get(TextId.Get) : "";
        item.SetActive(count > 0);
        item.FindDeep("Count")!.Get<Text>()!.Text = verb + Texts.Times(count);
        if (picture is not null) item.FindDeep("Icon")!.Get<Image>()!.Sprite = picture;
    }
}
