using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>Lists in its text what the full-access pack holds.</summary>
public sealed class FullAccessContents : Component
{
    protected override void OnCreated()
    {
        Refresh();
        this.Listen(LanguageManager.refreshLanguage, Refresh);
    }

    private static string Describe(string id)
    {
        if (PropDataManager.Instance.GetGiftPackInfoById(id) is not { } item
            || IdList.Number(item.giftItemNameId) is not (> 0 and var name))
            return "";

        return item.giftItemType switch
        {
            giftItemType.TypeOfBool => Texts.Get(name),
            giftItemType.TypeOfNum => Texts.Get(name, IdList.Number(item.giftItemVal)),
            giftItemType.TypeOfDynamic when item.giftItemVal != "" =>
                Texts.Get(name, Enum.GetValues<SendESVLevel>().Length + item.giftItemVal.Split('_').Length),
            _ => "",
        };
    }

    private void Refresh() =>
        Get<Text>()!.Text = string.Join('\n', PropDataManager.Instance.GetGiftItemIds().Select(Describe).Where(line => line != ""));
}
