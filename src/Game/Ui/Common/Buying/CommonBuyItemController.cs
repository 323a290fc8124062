using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Ui;

/// <summary>What one product looks like in the panel that sells it.</summary>
public sealed class CommonBuyItemController : Component
{
    private const int Get = 76;

    public Text? item_title;
    public Text? item_Desc;
    public SceneObject? discountObj;
    public Text? discountTxt;

    /// <summary>The first count says that the player gets it.</summary>
    public bool isShowItemCount0Desc;

    public Text? itemCount_0;
    public Text? itemCount_1;
    public Text? itemCount_2;
    public Image? itemIcon_0;
    public Image? itemIcon_1;
    public Image? itemIcon_2;

    public void Init(CommonBuyData data)
    {
        if (item_title != null) item_title.Text = data.title;
        if (item_Desc != null) item_Desc.Text = data.desc;
        var verb = isShowItemCount0Desc ? LanguageManager.Instance.GetInfoByID(Get) : "";
        ShowItem(itemCount_0, itemIcon_0, data.itemCount_0, data.spArr?.ElementAtOrDefault(0), verb);
        ShowItem(itemCount_1, itemIcon_1, data.itemCount_1, data.spArr?.ElementAtOrDefault(1));
        ShowItem(itemCount_2, itemIcon_2, data.itemCount_2, data.spArr?.ElementAtOrDefault(2));
        discountObj?.SetActive(data.discountNum > 0);
        if (discountTxt != null) discountTxt.Text = $"{data.discountNum}%";
    }

    private static void ShowItem(Text? label, Image? icon, int count, Sprite? picture, string verb = "")
    {
        label?.Owner.SetActive(count > 0);
        icon?.Owner.SetActive(count > 0);
        if (label != null) label.Text = $"{verb}X{count}";
        if (icon != null && picture is not null) icon.Sprite = picture;
    }
}
