/*
 * Fills a view with one model's picture, name, rarity and tags. Show reads the model's tags, keeps
 * at most four and deals them to the tag views by position; ShowTag then greys those that the
 * battle's list lacks.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Arena;

/// <summary>The model that takes part in a battle. Tags that count there are in colour.</summary>
public sealed class ArenaModelView : Component
{
    private const int ShownTags = 4;
    private static readonly Color idle = new(0.5f, 0.5f, 0.5f);

    public RewardPicture ModelImg = null!;
    public Text ModelName = null!;
    public Image ModelRarity = null!;
    public List<TagController> ModelTags = [];

    /// <param name="wanted">The tags of the battle.</param>
    public void Show(PuzzleName model, params int[] wanted)
    {
        ModelImg.ShowLevel(model);
        ModelName.Text = LevelNames.Of(model) is { Length: > 0 } name ? name : "...";
        ModelRarity.Sprite = RarityManager.Instance.GetRaritySpriteByPuzzleName(model);
        ModelRarity.Enabled = ModelRarity.Sprite != null;
        // Ids of 0 or less are dropped before counting to four, so they take no view. Tags 0, 7
        // and 9 put 7 in the first view and 9 in the second, and the other views are hidden.
        var tags = LevelTagManager.Instance.GetLevelTagsByLevelId(model).Where(tag => tag > 0).Take(ShownTags).ToList();
        for (var i = 0; i < ModelTags.Count; i++)
        {
            if (i < tags.Count) ShowTag(ModelTags[i], tags[i], wanted.Contains(tags[i]));
            else ModelTags[i].Hide();
        }
    }

    private static void ShowTag(TagController view, int tag, bool counts)
    {
        view.SetData(tag);
        if (!counts) view.Get<Image>()!.Color = idle;
    }
}
