namespace Brenvale.Game.Activities.WishTree;

/// <summary>The debug tab of the wish trees.</summary>
public sealed class WishTreeDebugOptions : IDebugOptions
{
    public void OpenWishTrees() => UIManager.Instance.ShowUI(GameState.WishTreeActivityPanel);

    /// <summary>My world opens them on the way home from the next level, as for a new player.</summary>
    public void AnnounceWishTreesAgain() => WishTreeActivityManager.SetPopUpSeen(false);

    public void BuildWishTrees()
    {
        foreach (var tree in WishTreeActivityManager.Instance.Trees)
        {
            tree.IsUnlocked = true;
            PlayerDataManager.Instance.SetFinishStatus(tree.Level, true);
        }
    }
}
