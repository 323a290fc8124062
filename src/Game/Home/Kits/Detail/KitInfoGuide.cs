using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Home;

/// <summary>The step of the first kit's guide in which only the button of the whole model can be used.</summary>
public sealed class KitInfoGuide : Component
{
    private const int DueStep = 1;
    private const int ShownStep = 2;

    public SceneObject guidePanel = null!;
    public SceneObject guideHandObj = null!;
    public SceneObject bk = null!;
    public Button closeBtn = null!;
    public ScrollView inventoryTransform = null!;

    public bool isGuide { get; private set; }

    public void StartIfDue(Kit kit)
    {
        if (kit != Kit.Showa || PlayerDataManager.Instance.GetKitInfoGuide() != DueStep) return;
        PlayerDataManager.Instance.SetKitInfoGuide(ShownStep);
        bk.Add<Canvas>().Order = UIManager.Instance.uiCanvasList[(int)UIGroup.FIRST].Order + 1;
        Switch(isOn: true);
    }

    public void Finish()
    {
        if (!isGuide) return;
        var puzzle = PuzzleManager.Instance;
        if (puzzle.kitGuideType != GuideIdType.None) GuideHelper.Instance.ForceFinishModule(puzzle.kitGuideType, true);
        puzzle.SetKitGuideType(GuideIdType.None);
        bk.Get<Canvas>()!.Destroy();
        Switch(isOn: false);
    }

    private void Switch(bool isOn)
    {
        isGuide = isOn;
        guidePanel.SetActive(isOn);
        guideHandObj.SetActive(isOn);
        closeBtn.Owner.SetActive(!isOn);
        inventoryTransform.Enabled = !isOn;
    }
}
