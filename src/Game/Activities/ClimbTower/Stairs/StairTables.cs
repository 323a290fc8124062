using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>One set of tables with stairs, and what the activities that it describes share.</summary>
/// <param name="levelKeys">How the stored keys of levels begin.</param>
/// <param name="cardKeys">How the stored keys of turned cards begin.</param>
/// <param name="boardKey">The stored key of a board's cards.</param>
internal abstract class StairTables(string levelKeys, string cardKeys, string boardKey)
{
    public string LevelKeys => levelKeys;

    public string CardKeys => cardKeys;

    public string BoardKey => boardKey;

    /// <summary>The layouts of its reward boards, with one entry a cell. <see cref="LevelRandomTeam"/> tells what they mean.</summary>
    public virtual int[][] Layouts => [];

    /// <summary>The entries of the layouts that are cards themselves; all others stand for a level that is drawn.</summary>
    public virtual int[] FixedCards => [];

    /// <summary>The channels without videos give a quarter more time.</summary>
    public virtual bool GivesTimeForVideos => false;

    protected static LocalModelManager Tables => LocalModelManager.Instance;

    public abstract List<StairActivityRow> Activities();

    public abstract StairRow? Stair(int id);

    public virtual StairBoardRow? Board(int id) => null;
}
