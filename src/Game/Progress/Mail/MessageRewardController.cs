/*
 * Fills a row of reward tiles from one inactive template: ShowCopies removes the earlier copies,
 * makes one for each reward, and has each copy set its own icon and count.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Progress;

/// <summary>The tile of one reward of a mail.</summary>
public sealed class MessageRewardController : Component
{
    public Image Icon = null!;
    public Text Count = null!;

    /// <summary>Replaces the copies beside this inactive template by one for each reward.</summary>
    public void ShowCopies(IEnumerable<MessageItemRewardData> rewards)
    {
        var container = Owner.Parent!;
        // The list is copied first, because destroying a child changes the children being walked.
        foreach (var old in container.Children.Where(child => child != Owner).ToList()) old.DestroyNow();
        foreach (var reward in rewards)
        {
            var tile = Owner.Copy(container);
            tile.SetActive(true);
            tile.Get<MessageRewardController>()!.SetData(reward);
        }
    }

    private void SetData(MessageItemRewardData reward)
    {
        var (id, count) = MailIcons.IsStorage(reward.Key) ? LastStoredItem(reward.Value) : (-1, reward.Number ?? 1);
        Count.Text = Texts.Times(reward.IsCharacter ? Math.Max(count, 1) : count);
        if (reward.IsCharacter) Icon.Sprite = Resources.Load<Sprite>("icons/person");
        else if (MailIcons.GetRewardIconByDataKey(reward.Key, id) is not "" and var icon)
            Icon.Sprite = IconManager.Instance.GetSpriteByIconName(icon);
    }

    private static (int Id, long Count) LastStoredItem(string value)
    {
        // Groups stand in the order in which their ids first appear, and the last one is shown:
        // the pairs (5,2), (7,1), (7,3) give item 7 with count 4. Without a valid pair it gives id
        // -1 and count 1.
        var item = value.Split(',').Select(IdList.Parse).Where(pair => pair.Count == 2).GroupBy(pair => pair[0]).LastOrDefault();
        return item is null ? (-1, 1) : (item.Key, item.Sum(pair => (long)pair[1]));
    }
}
