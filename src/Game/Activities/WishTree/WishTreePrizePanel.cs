/*
 * Draws a tree on opening and fills the panel from it, or goes straight back to the activity panel
 * when the draw yields none. The drawn tree is kept for the start button.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.WishTree;

/// <summary>Draws when it opens, and shows the tree that was found.</summary>
public sealed class WishTreePrizePanel : Component
{
    public Image WishTreeImage = null!;
    public Text WishTreeText = null!;
    public SceneObject KnownText = null!;
    public Text StartButtonText = null!;

    private WishTreeLevelData? tree;

    protected override void OnStart()
    {
        // ToList fixes the unlocked trees before Draw runs. Left lazy, the query would run only at
        // Contains below and could see what Draw has changed.
        var known = WishTreeActivityManager.Instance.Trees.Where(each => each.IsUnlocked).ToList();
        tree = WishTreeActivityManager.Instance.Draw();
        if (tree is null)
        {
            OnCloseClick();
            return;
        }

        WishTreeImage.Sprite = WishTreeItem.PictureOf(tree);
        if (!tree.IsFinish) WishTreeImage.Color = BundlePicture.PlanLight;
        WishTreeText.Text = LevelNames.Of(tree.Level);
        KnownText.SetActive(known.Contains(tree));
        if (tree.IsFinish) StartButtonText.Text = Texts.Get(TextId.HaveALook);
        HomeUi.PlaySound("unlock");
    }

    /// <summary>
    /// Relies on OnStart, which closes the panel when no tree was drawn.
    /// </summary>
    private void OnStartBtnClick() => WishTreeLevels.Start(tree!);

    private void OnCloseClick()
    {
        UIManager.Instance.ShowUI(GameState.WishTreeActivityPanel);
        UIManager.Instance.HideUI(GameState.WishTreePrizePanel);
    }
}
