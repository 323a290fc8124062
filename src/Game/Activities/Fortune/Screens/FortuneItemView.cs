/*
 * Draws one reward as a picture with a count, and serves as the template that ShowAll copies for
 * each pair of id and count. Show keeps the id, so that OnShowName can name the reward later.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>One reward of the tower, with its count.</summary>
public sealed class FortuneItemView : Component
{
    private int shown;

    public RewardPicture Icon = null!;
    public Text Count = null!;
    public Text? Chance;

    public void Show(FortuneItemData item)
    {
        shown = item.ItemId;
        // A puzzle's ItemId is a PuzzleName, not a fragment id, so the picture of its level is
        // used.
        if (item.ItemType == FortuneItemType.Puzzle) Icon.ShowLevel((PuzzleName)item.ItemId);
        else Icon.Show(FortunePictures.Of(item.ItemId));
        Count.Text = item.IsBomb || item.ItemType == FortuneItemType.Puzzle ? "" : Texts.Times(item.ItemCount);
    }

    public void OnShowName() => UIManager.Instance.ShowToast(FortuneTexts.Fragment(shown));

    public void ShowChance(FortuneItemData item)
    {
        Show(item);
        // The cast drops decimals: a rate of 0.125 becomes 12.5 and shows as 12.
        Chance.OrNone()?.Text = Texts.Percent((int)(item.ItemRate * 100));
    }

    /// <summary>Shows a copy for each reward.</summary>
    /// <param name="rewards">Fragment ids with their counts.</param>
    public void ShowAll(IEnumerable<KeyValuePair<int, int>> rewards) =>
        this.ShowCopies(rewards, (view, reward) => view.Show(new(reward.Key, reward.Value)));
}
