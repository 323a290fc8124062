using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>A link from a level's result to one of its jigsaws.</summary>
public sealed class JigsawPuzzleResultItem : Component
{
    [Pending("jigsaw")]
    public void OnInit(JigsawPuzzleEnumName jigsaw, Action<bool> exiteCallBack)
    {
    }

    [Pending("jigsaw")]
    public void OnClickThis()
    {
    }
}
