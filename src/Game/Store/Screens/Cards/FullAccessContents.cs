/*
 * Writes one line for each item of the pack and rewrites them when the language changes. Describe
 * returns an empty string for what it cannot name, and Refresh leaves those lines out.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>Lists in its text what the full-access pack holds.</summary>
public sealed class FullAccessContents : Component
{
    protected override void OnCreated()
    {
        Refresh();
        this.Listen(LanguageManager.LanguageChanged, Refresh);
    }

    private static string Describe(string id)
    {
        if (PropDataManager.Instance.GetGiftPackInfoById(id) is not { } item
            || IdList.Number(item.GiftItemNameId) is not (> 0 and var name))
            return "";

        // A dynamic value such as "a_b_c" adds 3 to the number of SendESVLevel values. An empty
        // one is excluded because Split would still count it as 1.
        return item.GiftItemType switch
        {
            GiftItemType.TypeOfBool => Texts.Get(name),
            GiftItemType.TypeOfNum => Texts.Get(name, IdList.Number(item.GiftItemVal)),
            GiftItemType.TypeOfDynamic when item.GiftItemVal != "" =>
                Texts.Get(name, Enum.GetValues<SendESVLevel>().Length + item.GiftItemVal.Split('_').Length),
            _ => "",
        };
    }

    private void Refresh() =>
        Get<Text>()!.Text = string.Join('\n', PropDataManager.Instance.GetGiftItemIds().Select(Describe).Where(line => line != ""));
}
