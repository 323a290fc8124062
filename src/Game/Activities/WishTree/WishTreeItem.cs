/*
 * Draws one tree of the garden from its stored state and answers touches. Init must be called to
 * give it a tree, and again to show a later change; a touch then starts the level or, while the
 * tree is locked, shakes off the player with a sound and a bouncing lock.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.WishTree;

/// <summary>A tree in the garden: a shadow until it is drawn, grey until it is built.</summary>
public sealed class WishTreeItem : Component
{
    private const float RefusalSeconds = 0.3f;
    private const float RefusalScale = 1.5f;

    public Image WishTreeImage = null!;
    public Text WishTreeText = null!;
    public SceneObject Lock = null!;
    public SceneObject BuildSign = null!;
    public SceneObject Lights = null!;
    public Color ShadowColor = new(0.3f, 0.34f, 0.6f);

    private WishTreeLevelData? tree;

    /// <summary>
    /// The unfinished picture has the same name with "_gray" at its end.
    /// </summary>
    public static Sprite? PictureOf(WishTreeLevelData tree) =>
        Resources.Load<Sprite>($"wishtree/tree{(int)tree.Level}{(tree.IsFinish ? "" : "_gray")}");

    public void Init(WishTreeLevelData shown)
    {
        tree = shown;
        WishTreeImage.Sprite = PictureOf(shown);
        WishTreeImage.Color = shown.IsUnlocked ? Color.White : ShadowColor;
        WishTreeText.Text = LevelNames.Of(shown.Level);
        Lock.SetActive(!shown.IsUnlocked);
        BuildSign.SetActive(shown.IsUnlocked && !shown.IsFinish);
        Lights.SetActive(shown.IsFinish);
    }

    private void OnClick()
    {
        if (tree is { IsUnlocked: true }) WishTreeLevels.Start(tree);
        else Refuse();
    }

    private void Refuse()
    {
        HomeUi.PlaySound("refuse");
        // Stops a bounce that is still running, so that quick touches do not leave two animations
        // working on the same scale.
        Animate.Kill(Lock);
        Animate.Scale(Lock, 1, RefusalSeconds).From(new Vector3(RefusalScale)).Ease(Ease.OutBack);
    }
}
