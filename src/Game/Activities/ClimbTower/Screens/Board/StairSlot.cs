/*
 * Shows one level of a stair at its position among the models, or hides itself when the stair has
 * fewer levels. Apart from the mark of the current level, which depends on those before it, the
 * view follows from that level's own data.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>A level of the present stair: grey until it is built there, and wrapped until it was begun once.</summary>
public sealed class StairSlot : Component
{
    public RewardPicture Picture = null!;
    public Text LevelName = null!;
    public SceneObject Cover = null!;
    public SceneObject Done = null!;
    public SceneObject Current = null!;

    internal void Show(StairActivity activity, int stair, int position)
    {
        var levels = activity.GetStairAllLevelDatas(stair);
        Owner.SetActive(position < levels.Count);
        if (position >= levels.Count) return;

        var (id, isBuilt) = (levels[position].Id, levels[position].IsFinished);
        Picture.ShowLevel((PuzzleName)id, isGray: !isBuilt);
        LevelName.Text = LevelNames.Of((PuzzleName)id);
        Cover.SetActive(!isBuilt && activity.GetLevelBattleCount(stair, id) < 1);
        Done.SetActive(isBuilt);
        Get<Button>()!.Enabled = !isBuilt;
        // Marks the first unbuilt level: with only position 0 built, that is position 1. Position
        // 0 has none before it, which counts as all built.
        Current.SetActive(!isBuilt && levels.Take(position).All(level => level.IsFinished));
    }
}
