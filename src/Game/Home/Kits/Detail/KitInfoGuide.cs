/*
 * Runs one guide step on the kit detail screen by raising Bk above the other content and blocking
 * the close button and scrolling. StartIfDue begins it and Finish undoes it; IsGuide tells the
 * screen which state holds, and Finish does nothing without it.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Home;

/// <summary>The step of the first kit's guide in which only the button of the whole model can be used.</summary>
public sealed class KitInfoGuide : Component
{
    private const int DueStep = 1;
    private const int ShownStep = 2;

    public SceneObject GuidePanel = null!;
    public SceneObject GuideHandObj = null!;
    public SceneObject Bk = null!;
    public Button CloseBtn = null!;
    public ScrollView InventoryTransform = null!;

    public bool IsGuide { get; private set; }

    public void StartIfDue(Kit kit)
    {
        if (kit != Kit.Showa || PlayerDataManager.Instance.GetKitInfoGuide() != DueStep) return;
        // Moved on at once, because each refresh of the screen calls StartIfDue again and would
        // add another canvas.
        PlayerDataManager.Instance.SetKitInfoGuide(ShownStep);
        Bk.Add<Canvas>().Order = UIManager.Instance.UiCanvasList[(int)UIGroup.FIRST].Order + 1;
        Switch(isOn: true);
    }

    public void Finish()
    {
        if (!IsGuide) return;
        var puzzle = PuzzleManager.Instance;
        // Must come before the type is reset to None below.
        if (puzzle.KitGuideType != GuideIdType.None) GuideHelper.Instance.ForceFinishModule(puzzle.KitGuideType, true);
        puzzle.SetKitGuideType(GuideIdType.None);
        Bk.Get<Canvas>()!.Destroy();
        Switch(isOn: false);
    }

    private void Switch(bool isOn)
    {
        IsGuide = isOn;
        GuidePanel.SetActive(isOn);
        GuideHandObj.SetActive(isOn);
        CloseBtn.Owner.SetActive(!isOn);
        InventoryTransform.Enabled = !isOn;
    }
}
