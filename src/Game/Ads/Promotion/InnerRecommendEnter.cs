using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>The entrance that shows the promoted app's icon, when the maker's kit has one.</summary>
public sealed class InnerRecommendEnter : ActivityEnterBase
{
    public Text EnterTxt = null!;
    public Image Icon = null!;

    private string innerData = "";

    public override bool IsShow() => Owner.ActiveSelf;

    public void OnEnterClick()
    {
        if (innerData != "") PellixUtils.Instance.ClickResultCard(innerData);
    }

    /// <param name="data">The kit's card: a JSON object with the app's name and the path of its icon.</param>
    internal void ShowCard(string data)
    {
        innerData = data;
        var card = Json.ReadMap(data);
        var iconPath = UserDataManager.ToText(card?.GetValueOrDefault("icon_image_path"));
        EnterTxt.Text = UserDataManager.ToText(card?.GetValueOrDefault("pro_name"));
        Owner.SetActive(iconPath != "");
        if (iconPath == "") return;
        HomeEntrances.Instance.Changed.Raise();
        if (PictureFile.TryRead(iconPath) is { } picture) Icon.Sprite = new Sprite(picture);
    }

    protected override void OnCreated()
    {
        var promotions = InnerRecommendManager.Instance;
        ShowCard(promotions.IsShowInnerRecommendIcon() ? promotions.GetInnerRecommendData() : "");
    }
}
