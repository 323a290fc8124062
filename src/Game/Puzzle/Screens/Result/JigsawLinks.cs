using Brenvale.Engine;
using Brenvale.Game.Activities.Jigsaw;

namespace Brenvale.Game.Puzzle;

/// <summary>A row of links to the jigsaws of the finished level, while their activity runs.</summary>
public sealed class JigsawLinks : Component
{
    /// <summary>Hidden; every link is a copy of it.</summary>
    public JigsawPuzzleResultItem JigsawPuzzleResultItem = null!;

    private readonly List<SceneObject> links = [];

    /// <param name="exit">Leaves the level for the activity.</param>
    public void Show(PuzzleName level, Action<bool> exit)
    {
        links.ForEach(link => link.Destroy());
        links.Clear();
        var jigsaws = JigsawPuzzleManager.Instance.PuzzleLevelID_Map.GetValueOrDefault(level) ?? [];
        foreach (var jigsaw in jigsaws.Where(jigsaw => JigsawPuzzleManager.EventOf(jigsaw)?.IsOverAllActivated() == true))
        {
            var link = JigsawPuzzleResultItem.Owner.Copy(Owner);
            links.Add(link);
            link.SetActive(true);
            link.Get<JigsawPuzzleResultItem>()!.OnInit(jigsaw, exit);
        }
    }
}
